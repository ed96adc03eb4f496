/// <summary>A reward as data: tables, server replies, quests and offers all speak of rewards in this form.</summary>
public sealed class GameRewardItem
{
    public RewardType type;

    /// <summary>The amount; seconds for everything that is unlimited for a time.</summary>
    public int number;
    public int percent;
    public int time;
    public int region_id;

    /// <summary>Whose purse gets the coins; -1 is the newest unlocked hotel at the moment of the grant.</summary>
    public int hotel_id = -1;

    /// <summary>The outfit that a <see cref="RewardType.FASHION"/> reward shows.</summary>
    public int fashion_id = -1;
    public int is_waiter_fashion;
    public List<int>? card_boosts;

    public GameRewardItem() { }

    public GameRewardItem(RewardType _type, int _number, int _percent = 0, int _time = 0, int _hotelId = -1) =>
        (type, number, percent, time, hotel_id) = (_type, _number, _percent, _time, _hotelId);

    public GameRewardItem Clone() => (GameRewardItem)MemberwiseClone();
}
