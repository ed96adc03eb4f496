using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A player's row on a leaderboard.</summary>
public sealed class LeaderItem : Component
{
    const int Medals = 3;

    /// <summary>Pictures of gifts.</summary>
    public const int Boxes = 6;

    IReadOnlyList<GameRewardItem> rewards = [];

    public Image imgMedal = null!, imgBorder = null!, imgEvent = null!;
    public Label txtRank = null!, txtScore = null!;
    public LeaderName player = null!;
    public Button btnReward = null!;

    /// <summary>The player's own row keeps its colour at every rank.</summary>
    public bool isMe;

    protected override void OnCreate() =>
        btnReward.AddListener(() => Node.GetAbove<EventRewardBubble>()!.Toggle(btnReward.Node.WorldPosition, rewards));

    /// <param name="rank">From 1; 0 for a player who is not ranked.</param>
    /// <param name="icon">The picture of what is counted.</param>
    public void InitData(int rank, int userId, int score, string icon)
    {
        bool hasMedal = rank is >= 1 and <= Medals;
        Get<Image>()!.Picture = isMe ? "rank_row_me" : hasMedal ? $"rank_row_{rank}" : "rank_row";
        imgBorder.Picture = hasMedal ? $"avatar_border_{rank}" : "avatar_border";
        imgMedal.Node.Active = hasMedal;
        if (hasMedal) imgMedal.Picture = $"medal_{rank}";
        txtRank.Text = hasMedal ? "" : rank == 0 ? "-" : $"{rank}";
        txtScore.Text = $"{score}";
        imgEvent.Picture = icon;
        player.Show(userId);
    }

    /// <param name="box">Which picture, from 1 for the best; any other number hides the gift.</param>
    public void ShowGift(int box, IReadOnlyList<GameRewardItem> rewards)
    {
        this.rewards = rewards;
        btnReward.Node.Active = box is >= 1 and <= Boxes;
        if (btnReward.Node.Active) btnReward.Get<Image>()!.Picture = $"rank_box_{box}";
    }
}
