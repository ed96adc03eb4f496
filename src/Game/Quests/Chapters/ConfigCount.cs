/// <summary>What a quest counts. Which of the filters matter depends on the kind.</summary>
public sealed class ConfigCount
{
    public CountType count_type;

    /// <summary>1: only while its chapter is the current one; else from the first start of the game.</summary>
    public int add_when_open;
    public int hotel;

    /// <summary>The step that an achievement must have reached.</summary>
    public int level;

    /// <summary>An upgrade item of <see cref="hotel"/>, or a decoration item.</summary>
    public int item_id;
    public int goal;

    /// <summary>The name of a <see cref="BoostType"/>.</summary>
    public string boost_type = "";
    public EventTypeIngame event_type;
    public int event_rank;
    public int day_claim;
    public int game_id;
    public int fashion_id;
    public string food_name_0 = "", food_name_1 = "", food_name_2 = "";

    public IEnumerable<string> GetFoodNames() => new[] { food_name_0, food_name_1, food_name_2 }.Where(name => name != "").Distinct();
}
