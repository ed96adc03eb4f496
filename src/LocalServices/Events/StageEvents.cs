using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>Tells the game which round of the tulip event, the world tour and the candy board is on.</summary>
sealed class StageEvents(ServerContext server, EventCalendar calendar) : IGameService
{
    public void MapProtocols(GameApi api)
    {
        foreach (var stageEvent in calendar.StageEvents) api.Map(stageEvent.Protocol, fields => GetCurrent(stageEvent, fields));
    }

    JObject GetCurrent(StageEvent stageEvent, Fields fields)
    {
        if (fields["event_type"] != stageEvent.Type || stageEvent.Schedule.Current(server.Clock.Now()) is not { } round) return Reply.Ok();
        return Reply.Ok(round.Describe());
    }
}
