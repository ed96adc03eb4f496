/// <summary>An outfit. Its bonuses are percentages and count in the hotels listed; a negative id leaves a hotel out.</summary>
public sealed class FashionData
{
    public int id;
    public int char_type;
    public string prefab_name = "";

    /// <summary>The look in levels.</summary>
    public string gameplay_prefab = "";
    public string img_avatar = "";
    public int unlock_hotel_id;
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
    public string product_id = "";
    public float product_price;
    public List<GameRewardItem> reward = [];
    public int product_sale;
}
