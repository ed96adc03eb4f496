/// <summary>Adds to the player's score in a round. The digest lets the server tell a submission of the game from a made-up one.</summary>
public abstract class APIAddScoreRequest : APIEventRequest<APIResultBase>
{
    protected APIAddScoreRequest(string protocol, int score, int event_id, int win)
        : base(protocol, ("event_id", event_id), ("score", score), ("win", win), User)
    {
        AddField("t", (TimeUtils.GetStableServerTime() - DateTime.UnixEpoch).TotalSeconds);
        string signed = string.Join('_', Fields["event_id"], Fields["user_id"], Fields["score"], Fields["win"], Fields["t"]);
        AddField("hash", Md5Utils.CreateMD5Hash(GameSettings.Current.scoreSalt + signed));
    }
}
