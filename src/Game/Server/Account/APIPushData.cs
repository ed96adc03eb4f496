/// <summary>Brings the player's saved data to the server: all of it or what has changed.</summary>
public sealed class APIPushData : APIBase<APIPushDataResult>
{
    /// <param name="force">They replace the server's copy, whoever wrote it.</param>
    public APIPushData(string data, bool force)
    {
        AddField("user_id", DataLoginUtils.SyncUserId);
        AddField("username", DataLoginUtils.GetUserName());
        AddField("login_type", DataLoginUtils.SyncLoginType);
        AddField("data_sync", data);
        AddField("last_time_sync", DataLoginUtils.SyncLastTime);
        AddField("is_force_update", force ? 1 : 0);
        if (!force) return;
        AddField("client_info", DataLoginUtils.ClientDataToJson());
        AddField("basic_info", DataLoginUtils.BasicDataToJson());
    }

    public override string protocol => "user_sync_data";
}
