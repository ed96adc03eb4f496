/// <summary>A request to the game server, and the kind of answer it gets.</summary>
public abstract class APIBase<T> where T : APIResultBase, new()
{
    readonly Dictionary<string, string> dictParams = [];

    protected APIBase() => AddField("device_id", DataLoginUtils.GetDeviceID());

    public abstract string protocol { get; }

    public IReadOnlyDictionary<string, string> Fields => dictParams;

    /// <summary>What the sender grants if the server agrees. <see cref="OpenClaims"/> grants it if no answer ever comes.</summary>
    public List<GameRewardItem>? Gift { get; set; }

    /// <summary>A field that is there already changes in its place.</summary>
    public void AddField(string name, object value) => dictParams[name] = FormattableString.Invariant($"{value}");

    public void AddUserInfoParams()
    {
        AddField("user_id", DataLoginUtils.SyncUserId);
        AddField("username", DataLoginUtils.SyncUserName);
        AddField("login_type", DataLoginUtils.SyncLoginType);
    }
}
