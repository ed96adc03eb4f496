/// <summary>The player's world tour.</summary>
public sealed class DataWorldTour() : DataEventRound("world_tour", "world tour")
{
    /// <summary>The current slot, from 1; one past the last when the track is finished.</summary>
    public int Level { get => GetInt("level", 1); set => SetInt("level", value); }

    /// <summary>The slots as a JSON list; empty until they are drawn.</summary>
    public string Track { get => GetString("level_play"); set => SetString("level_play", value); }

    public int Hearts
    {
        get => GetInt("heart", TableManager.Instance.tableGlobal.heartMax);
        set
        {
            SetInt("heart", value);
            EventManager.Fire(new HeartChangeEvent());
            EventManager.Fire(new EventWT.HeartWTChangeEvent());
        }
    }
}
