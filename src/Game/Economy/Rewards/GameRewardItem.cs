using Lobbyhop.Host.Drawing;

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

    /// <summary>Its picture, from the outfits or the common ones.</summary>
    public Sprite? GetIcon() => type == RewardType.FASHION
        ? CommonResources.GetSpriteFashionAtlas(GetIconName())
        : CommonResources.GetSpriteCommonAtlas(GetIconName());

    /// <summary>The amount as players read it: a time for what is unlimited for a time.</summary>
    public string GetAmountText() => type switch
    {
        RewardType.InfiniteLives or RewardType.HEART_WT or RewardType.HEART_TULIP
            or (>= RewardType.SUPER_STAFF_UNLIMIT and <= RewardType.DOUBLE_INCOME_UNLIMIT) => GameUtils.GetTimeString(number),
        RewardType.FASHION => "",
        _ => UIUtils.GetItemPrefix(type) + number,
    };

    /// <summary>The name of its picture.</summary>
    public string GetIconName() => type switch
    {
        RewardType.FASHION => TableManager.Instance.tableFashion.GetAvatar(fashion_id),
        RewardType.SUPER_STAFF_UNLIMIT => "boost_superstaff_unlimit",
        RewardType.SUPER_MACHINE_UNLIMIT => "boost_machine_unlimit",
        RewardType.DOUBLE_INCOME_UNLIMIT => "boost_doubleprofit_unlimit",
        _ => GetIconName2(type, hotel_id),
    };

    /// <summary>The picture of a kind that the player may own, for lists that have no reward at hand.</summary>
    public static string GetIconName2(RewardType type, int hotel_id) => type switch
    {
        RewardType.Coin => $"coin{(hotel_id == -1 ? GameUtils.GetNewestHotelId() : hotel_id)}",
        RewardType.Gem => "gem",
        RewardType.SuperStaff => "boost_superstaff",
        RewardType.Rocket => "icon_small_rocket",
        RewardType.Genie => "boost_gin",
        RewardType.SuperMachines => "boost_machine",
        RewardType.DoubleIncome => "boost_doubleprofit",
        RewardType.InfiniteLives => "ininity-heart",
        RewardType.NMC => "iconCus",
        RewardType.NMT => "iconTime",
        RewardType.NSC => "boost_second_chance",
        RewardType.HEART => "heart",
        RewardType.CARD_FASHION => "card_fashion",
        RewardType.CARD_DECO => "card_deco",
        RewardType.HEART_WT => "world_tour_infinity",
        RewardType.CardSuperMachine => "card_super_machine",
        RewardType.CardDoubleIncome => "card_double_income",
        RewardType.CardSuperStaff => "card_super_staff",
        RewardType.CardRocket => "card_rocket",
        RewardType.CardGenie => "card_genie",
        RewardType.HEART_TULIP => "tulip_infinity",
        RewardType.RUBY => "ruby",
        RewardType.TICKET_MINI_GAME => "ticket_mini_game",
        RewardType.MINI_GAME_RESET => "minigame_reset_icon",
        RewardType.MINI_GAME_UNDO => "minigame_undo_icon",
        RewardType.MINI_GAME_ADD_TUBE => "minigame_addtube_icon",
        RewardType.MINI_GAME_HINT => "mini_game_hint",
        RewardType.MINI_GAME_STONE => "mini_game_stone",
        RewardType.Pumpkin => "pumpkin-reward",
        RewardType.Candy => "candy",
        RewardType.DoubleCandy => "double_candy",
        _ => "",
    };
}
