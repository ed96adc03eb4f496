/// <summary>What a quest counts. Which of the filters matter depends on the kind.</summary>
public sealed class ConfigCount
{
    public int count_type;

    /// <summary>1: only while its chapter is open.</summary>
    public int add_when_open;
    public int hotel;
    public int level;
    public int item_id;
    public int goal;
    public string boost_type = "";
    public int event_type;
    public int event_rank;
    public int day_claim;
    public int game_id;
    public int fashion_id;
    public string food_name_0 = "", food_name_1 = "", food_name_2 = "";
}
