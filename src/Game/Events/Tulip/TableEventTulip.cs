/*
 * Holds the event's settings: a replay's gem price, the download and the stages.
 */
using EventTulip;

public sealed class TableEventTulip
{
    public int costGemNSC = 34;
    public string event_type = "noel";
    public ModelDownload bundle_game_play = new();
    public Dictionary<int, StageData> stage_data = [];
}
