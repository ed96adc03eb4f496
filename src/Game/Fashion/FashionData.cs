using GamePlay;

/// <summary>An outfit. Its bonuses are percentages, each with the hotels where it counts: see <see cref="FashionBonus"/>.</summary>
public sealed class FashionData
{
    public int id;
    public int char_type;

    /// <summary>The look in the popups.</summary>
    public string prefab_name = "";

    /// <summary>The look in levels.</summary>
    public string gameplay_prefab = "";
    public string img_avatar = "";
    public int unlock_hotel_id;

    /// <summary>This level has to be won; 0: the hotel only has to be open.</summary>
    public int unlock_hotel_level;
    public int unlock_paid_user_only;
    public int price_gem;
    public int number_card;
    public float move_speed;
    public float level_coin;
    public float work_time;
    public float cus_checkin_patience;
    public List<int> list_move_speed_hotel = [];
    public List<int> list_level_coin_hotel = [];
    public List<int> list_work_time_hotel = [];
    public List<int> list_cus_checkin_patience_hotel = [];

    /// <summary>Empty: not sold for money.</summary>
    public string product_id = "";
    public float product_price;

    /// <summary>Comes with the outfit when it is bought for money.</summary>
    public List<GameRewardItem> reward = [];
    public int product_sale;

    public CharType Wearer => (CharType)char_type;
    public bool IsForWaiter => Wearer == CharType.MainChar;
    public string NameTerm => "Fashion/fashion" + id;

    public FashionBonus MoveSpeed => new("MOVE_SPEED", move_speed, list_move_speed_hotel);
    public FashionBonus LevelCoin => new("LEVEL_COIN", level_coin, list_level_coin_hotel);
    public FashionBonus WorkTime => new("WORK_TIME", work_time, list_work_time_hotel);
    public FashionBonus CusCheckinPatience => new("CUS_CHECKIN_PATIENCE", cus_checkin_patience, list_cus_checkin_patience_hotel);

    bool IsFree => price_gem == 0 && number_card == 0 && product_id == "";
    bool NeedsPurchase => unlock_paid_user_only == 1 && DataManager.Get().currency.TotalBuyIAP <= 0;
    bool IsReached => !NeedsPurchase && CheckIsUnlockHotel();

    bool CheckIsUnlockHotel() => GameUtils.IsFeatureUnlockedCompleteLevel(new() { hotel = unlock_hotel_id, level = unlock_hotel_level });

    public bool IsInUse() => DataManager.Get().fashion.GetIdInUse(Wearer) == id;

    /// <summary>A free outfit is owned as soon as it is reached; nothing is saved for it.</summary>
    public bool CheckIsOwnThisFashion() => IsInUse() || DataManager.Get().fashion.CheckIsOwn(this) || (IsFree && IsReached);
    public bool CheckIsUnlockThisFashion() => CheckIsOwnThisFashion() || IsReached;

    public string GetUnlockText()
    {
        if (unlock_hotel_id == 0) return "";
        string who = NeedsPurchase ? "Fashion/purchaser_unlock_" : "Fashion/unlock_";
        string what = unlock_hotel_level == 0 ? "open_hotel" : "complete_level";
        return I18nExtension.GetTextI18n(who + what, new Dictionary<string, string>
        {
            ["HOTEL_LEVEL"] = $"{unlock_hotel_level}",
            ["HOTEL_NAME"] = GameUtils.GetHotelName(unlock_hotel_id),
        });
    }
}
