public sealed class TutorialData
{
    /// <summary>Its name, and the mark that it is done.</summary>
    public string save_key = "";
    public string save_key2 = "";
    public int hotel_id;
    public int hotel_id2;
    public int location;
    public int level_show;

    /// <summary>1: from that level on, in any hotel; else exactly there.</summary>
    public int check_unlock;
    public int end_tut_action;
    public List<TutorialStep> steps = [];
}
