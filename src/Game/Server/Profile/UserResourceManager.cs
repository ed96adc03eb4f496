using Lobbyhop.Host.Drawing;

/// <summary>Who other players are, and everybody's pictures.</summary>
public sealed class UserResourceManager : SingletonPersistent<UserResourceManager>
{
    const int PicturesKept = 50;
    const string Folder = "UserData";
    const string DefaultAvatar = "avatar_default";
    const double AskAgainSeconds = 60;

    readonly Dictionary<int, MemberData> dictMemberData = [];
    readonly Dictionary<string, Sprite> dictUsersAvatar = [];
    readonly HashSet<int> listUserWaittingFetch = [];
    readonly Dictionary<int, double> askedAt = [];
    bool isFetchingUserData;

    public static Dictionary<int, MemberData> GetDictMemberData() => Instance.dictMemberData;

    /// <summary>
    /// Null while the player is not known; the profile is then asked for. Rows call this whenever they are drawn, which they are
    /// after every answer, so an id that the server does not know is not asked for again at once.
    /// </summary>
    public MemberData? FindMember(int id)
    {
        if (dictMemberData.TryGetValue(id, out var member)) return member;
        if (askedAt.TryGetValue(id, out double time) && Stage.Clock.RealSeconds < time + AskAgainSeconds) return null;
        askedAt[id] = Stage.Clock.RealSeconds;
        FetchListMemberIds([id]);
        return null;
    }

    /// <summary>Asks for the players not known yet and fires <see cref="MemberDataLoaded"/>; one request at a time.</summary>
    public void FetchListMemberIds(IEnumerable<int> ids)
    {
        if (!ids.Any()) return;
        if (isFetchingUserData)
        {
            listUserWaittingFetch.UnionWith(ids);
            return;
        }
        int[] unknown = ids.Distinct().Where(id => !dictMemberData.ContainsKey(id)).ToArray();
        if (unknown.Length == 0)
        {
            EventManager.Fire(new MemberDataLoaded());
            return;
        }
        isFetchingUserData = true;
        APIExtensions.SendPostAPI(new APIUserInfoGetList(unknown), result =>
        {
            foreach (var (id, member) in result.dictMemberData) dictMemberData[id] = member;
            EndFetch();
        }, (_, _) => EndFetch());
    }

    void EndFetch()
    {
        isFetchingUserData = false;
        int[] waiting = [.. listUserWaittingFetch];
        listUserWaittingFetch.Clear();
        FetchListMemberIds(waiting);
        EventManager.Fire(new MemberDataLoaded());
    }

    public void GetMemberAvatar(int avatar_id, string avatar_url, Action<Sprite?> onLoaded)
    {
        if (avatar_id != -1) onLoaded(LoadLocalAvatar(avatar_id));
        else if (avatar_url != "") LoadSocialAvatar(avatar_url, onLoaded);
        else onLoaded(LoadDefaultAvatar());
    }

    /// <summary>One of the game's own pictures.</summary>
    public Sprite? LoadLocalAvatar(int avatar_id)
    {
        string? img = TableManager.Instance.tableUserAvatar.data.Find(a => a.id == avatar_id)?.img;
        return (img == null ? null : Stage.Pictures.Atlas("user_avatar_atlas").Find(img)) ?? LoadDefaultAvatar();
    }

    public Sprite? LoadDefaultAvatar() => Stage.Pictures.Find(DefaultAvatar);

    /// <summary>A picture by its address; it is kept as a file, so that it comes only once.</summary>
    public void LoadSocialAvatar(string url, Action<Sprite?> onLoaded)
    {
        string key = Md5Utils.CreateMD5Hash(url);
        if (dictUsersAvatar.TryGetValue(key, out var known))
        {
            onLoaded(known);
            return;
        }
        if (FromFile(key) is { } kept)
        {
            onLoaded(kept);
            return;
        }
        DownloadManager.Download(url, Folder, key, null,
            () => onLoaded(FromFile(key) ?? LoadDefaultAvatar()), () => onLoaded(LoadDefaultAvatar()));
    }

    Sprite? FromFile(string key)
    {
        var sprite = IOUtils.LoadSpriteFromCache(IOUtils.GetPersistentPath(Folder + "/" + key));
        if (sprite == null) return null;
        if (dictUsersAvatar.Count >= PicturesKept) ClearAvatarCache();
        return dictUsersAvatar[key] = sprite;
    }

    public void ClearAvatarCache() => dictUsersAvatar.Clear();

    /// <summary>After the player has changed name or picture.</summary>
    public void UpdateMyProfile()
    {
        if (!dictMemberData.TryGetValue(DataLoginUtils.SyncUserId, out var me)) return;
        me.avatar_id = DataLoginUtils.AvatarId;
        me.avatar_url = DataLoginUtils.SocialAvatarUrl;
        me.name = DataLoginUtils.SyncFullName;
    }
}
