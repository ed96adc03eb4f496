namespace Decorate;

/// <summary>The gifts of one stage in rising order. Claiming the last one moves the bar to the next stage.</summary>
public sealed class StageRewardItem
{
    public int stage_id;
    public List<ItemGiftData> gift_item_data = [];
}
