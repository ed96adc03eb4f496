/// <summary>Gives the player another name and picture.</summary>
public sealed class APIUserChangeProfile : APIBase<APIResultBase>
{
    public APIUserChangeProfile(string user_name, int avatar_id, string? avatar_url)
    {
        // The profile travels as one JSON string inside a field, and the names of the anonymous
        // members become its keys, so renaming a parameter changes the request.
        AddField("new_profile", JsonUtils.SerializeObject(new { fullname = user_name.Trim(), avatar_id, avatar_url }));
        AddField("username", DataLoginUtils.GetUserName());
        AddField("login_type", DataLoginUtils.SyncLoginType);
        AddField("user_id", DataLoginUtils.SyncUserId);
    }

    public override string protocol => "user_change_profile";
}
