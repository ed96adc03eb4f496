/// <summary>The player's name and picture.</summary>
public static partial class GameUtils
{
    const string KeyRandomAvt = "rand_avt", KeyChangeName = "change_name", NameCache = "name_cache";

    static readonly PerStage<bool> sendingName = new(static () => false);

    /// <summary>The player has never chosen a name, nor brought one from a social network.</summary>
    public static bool NeedChangeName() => DataLoginUtils.SyncLoginType != 1 && DataManager.Get().currency.GetInt(KeyChangeName) != 1;

    public static void SetKeyChangeName() => DataManager.Get().currency.SetInt(KeyChangeName, 1);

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

    /// <summary>The server has accepted it. An older change that still waits would undo it.</summary>
    public static void ConfirmProfile(NameObject profile)
    {
        StoreProfile(profile);
        DeleteKeyCacheChangeName();
        EventManager.Fire(new ProfileChangeEvent());
    }

    /// <summary>It counts on this device now, and <see cref="CheckChangeNameDisconnect"/> tells the server later.</summary>
    public static void KeepProfileUnsent(NameObject profile)
    {
        StoreProfile(profile);
        PlayerPrefsManager.SetString(NameCache, JsonUtils.SerializeObject(profile));
    }

    static void StoreProfile(NameObject profile)
    {
        DataLoginUtils.SyncFullName = profile.name;
        DataLoginUtils.AvatarId = profile.avatarIndex;
        UserResourceManager.Instance.UpdateMyProfile();
        SetKeyChangeName();
    }

    public static bool HasUnsentProfile() => PlayerPrefsManager.GetString(NameCache) != "";

    /// <summary>Tells the server of a name that it could not be told when it was chosen. Called whenever the network is back.</summary>
    public static void CheckChangeNameDisconnect()
    {
        string waiting = PlayerPrefsManager.GetString(NameCache);
        if (waiting == "" || sendingName.Value) return;
        if (JsonUtils.ReadOrLog<NameObject>(waiting, NameCache) is not { } profile)
        {
            DeleteKeyCacheChangeName();
            return;
        }
        sendingName.Value = true;
        APIExtensions.SendPostAPI(new APIUserChangeProfile(profile.name, profile.avatarIndex, profile.avatarUrl), reply =>
        {
            sendingName.Value = false;
            // Meanwhile the player may have chosen again, or be another one.
            if (reply.IsSucessRequest() && PlayerPrefsManager.GetString(NameCache) == waiting) ConfirmProfile(profile);
        }, (_, _) => sendingName.Value = false);
    }

    /// <summary>A name that the server has not heard of yet belongs to the account that chose it.</summary>
    public static void DeleteKeyCacheChangeName() => DataUtils.DeleteKey(NameCache);
}
