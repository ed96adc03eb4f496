using Lobbyhop.Host.Drawing;

namespace EventEndless;

/// <summary>The header over the players of one reward range.</summary>
public sealed class ItemRankInfor : Component
{
    public Label txtTitle = null!;
    public RewardList rewards = null!;

    /// <summary>Which range it shows; -1 before the first.</summary>
    public int Range { get; private set; } = -1;

    public void Init(int range, List<RewardData> ranges)
    {
        Range = range;
        txtTitle.SetTextI18n($"Endless/txt_rank_{range + 1}");
        rewards.Show(ranges[range].rewards);
    }
}
