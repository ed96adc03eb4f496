using Lobbyhop.Host.Drawing;

namespace EventEndless;

/// <summary>The player's final rank in one ranking, and its prize.</summary>
public sealed class ResultColumn : Component
{
    public Label txtRank = null!;
    public GameRewardArrow rewards = null!;
    public Node txtEmpty = null!;

    public void Show(int rank, List<GameRewardItem> prize)
    {
        txtRank.SetTextI18n("Endless/txt_your_rank", "RANK", rank);
        rewards.SetUIData(prize, isShowAnim: true);
        txtEmpty.Active = prize.Count == 0;
    }
}
