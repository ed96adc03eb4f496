/// <summary>The player's name and picture.</summary>
public static partial class GameUtils
{
    const string KeyRandomAvt = "rand_avt";
    const string NameCache = "name_cache";

    /// <summary>The player has never chosen a name, nor brought one from a social network.</summary>
    public static bool NeedChangeName() => DataLoginUtils.SyncLoginType != 1 && DataManager.Get().currency.GetInt("change_name") != 1;

    public static bool HasKeyRandomAvatar() => PlayerPrefsManager.GetInt(KeyRandomAvt) == 1;
    public static void SetKeyRandomAvatar() => PlayerPrefsManager.SetInt(KeyRandomAvt, 1);

    /// <summary>A picture for a new account. The table's last one is for social networks.</summary>
    public static void RandomAvatar()
    {
        int offered = TableManager.Instance.tableUserAvatar.data.Count - 1;
        DataLoginUtils.AvatarId = Stage.Current.Random.Next(Math.Max(1, offered));
        SetKeyRandomAvatar();
        UserResourceManager.Instance.UpdateMyProfile();
    }

    static readonly PerStage<bool> sendingName = new(static () => false);

    /// <summary>Tells the server of a name that it could not be told when it was chosen. Called whenever the network is back.</summary>
    public static void CheckChangeNameDisconnect()
    {
        string waiting = PlayerPrefsManager.GetString(NameCache);
        if (waiting == "" || sendingName.Value) return;
        if (ReadName(waiting) is not { } profile)
        {
            DeleteKeyCacheChangeName();
            return;
        }
        sendingName.Value = true;
        APIHandler.SendPost(new APIUserChangeProfile(profile.name, profile.avatarIndex, profile.avatarUrl), reply =>
        {
            sendingName.Value = false;
            // Meanwhile the player may have chosen again, or be another one.
            if (!reply.IsSucessRequest() || PlayerPrefsManager.GetString(NameCache) != waiting) return;
            DataLoginUtils.SyncFullName = profile.name;
            DataLoginUtils.AvatarId = profile.avatarIndex;
            UserResourceManager.Instance.UpdateMyProfile();
            EventManager.Fire(new ProfileChangeEvent());
            DataManager.Get().currency.SetInt("change_name", 1);
            DeleteKeyCacheChangeName();
        }, (_, _) => sendingName.Value = false);
    }

    static NameObject? ReadName(string json)
    {
        try
        {
            return JsonUtils.DeserializeObject<NameObject>(json);
        }
        catch (Newtonsoft.Json.JsonException e)
        {
            Log.Error(e);
            return null;
        }
    }

    /// <summary>A name that the server has not heard of yet belongs to the account that chose it.</summary>
    public static void DeleteKeyCacheChangeName() => DataUtils.DeleteKey(NameCache);
}
