/// <summary>Shows rewards, each in a copy of its cell.</summary>
public sealed class RewardList : Component
{
    public RewardItem cell = null!;

    readonly List<RewardItem> cells = [];

    public void Show(IReadOnlyList<GameRewardItem> rewards)
    {
        while (cells.Count < rewards.Count) cells.Add(cell.Node.Copy().Get<RewardItem>()!);
        // Goes over the cells, not the rewards: after five rewards and then three, cells 3 and 4
        // are hidden and kept for a longer list.
        for (int i = 0; i < cells.Count; i++)
        {
            cells[i].Node.Active = i < rewards.Count;
            if (i < rewards.Count) cells[i].SetData(rewards[i]);
        }
    }
}
