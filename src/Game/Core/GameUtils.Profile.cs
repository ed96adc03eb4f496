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
    }

    /// <summary>A name that the server has not heard of yet belongs to the account that chose it.</summary>
    public static void DeleteKeyCacheChangeName() => DataUtils.DeleteKey(NameCache);
}
