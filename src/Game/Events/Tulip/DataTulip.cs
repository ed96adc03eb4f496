/// <summary>The player's tulip event.</summary>
public sealed class DataTulip() : DataEventRound("tulip", "tulip")
{
    /// <summary>
    /// A save with no count yet reads as full, at heartMaxTulip.
    /// </summary>
    public int Hearts
    {
        get => GetInt("heart", TableManager.Instance.tableGlobal.heartMaxTulip);
        set
        {
            // Stored before the events fire, so a listener that reads Hearts gets the new count.
            SetInt("heart", value);
            EventManager.Fire(new HeartChangeEvent());
            EventManager.Fire(new EventTulip.HeartTulipChangeEvent());
        }
    }
}
