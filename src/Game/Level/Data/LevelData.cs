namespace GamePlay;

/// <summary>A level as designed. Exactly one of the goal fields is above 0.</summary>
public sealed class LevelData
{
    public int region;
    public int location;
    public int chapter;
    public string director_name = "";
    public int num_cus;
    public int time_limit;

    // The goal.
    public int gold;
    public int likes;
    public int smiles;
    public int keys;
    public int match_keys;

    /// <summary>Decoration cards for winning.</summary>
    public int card_deco;

    // What ends the level at once: an expired order, a guest without a room, something thrown away.
    public int no_expire;
    public int no_banished;
    public int no_trash;

    /// <summary>The guests' walking speed.</summary>
    public float speedCus = 2.5f;
    public TimeConfig time_data = new();
    public int is_hard;

    // An order template has an entry for each step of the hotel: [] orders nothing, [n] the first choice once, [a,b] so
    // many of each choice.
    public List<List<List<int>>> orders = [];
    public List<List<List<int>>> tut_orders = [];
    public List<List<List<int>>> special_orders = [];

    public float time_delay_start_music_show;
    public int num_music_show;

    /// <summary>Lists and timings stay shared.</summary>
    public LevelData Clone() => (LevelData)MemberwiseClone();
}
