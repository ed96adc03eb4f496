/// <summary>Small values of many features.</summary>
public sealed class DataCommon() : DataItemBase("common")
{
    public const string KeyHappinessDate = "hdd";

    /// <summary>Position in the list of chapters; -1 before the first claim.</summary>
    public int LastClaimedChapterIndex { get => GetInt("last_chap_claim", -1); set => SetInt("last_chap_claim", value); }

    /// <summary>1: quests have counted what an old player had done before there were quests.</summary>
    public int AddQuestScoreForOldUser { get => GetInt("old_user_qs", 0); set => SetInt("old_user_qs", value); }
    public int HappinessDailyCount { get => GetInt("hdc", 0); set => SetInt("hdc", value); }
    public string HappinessDailyDate { get => GetString(KeyHappinessDate, ""); set => SetString(KeyHappinessDate, value); }

    /// <summary>How often the player was asked for consent, and whether it was given.</summary>
    public int CMP_SHOW_COUNT { get => GetInt("cmp_show_count", 0); set => SetInt("cmp_show_count", value); }
    public int CMP_ACCEPT { get => GetInt("cmp_accept", 0); set => SetInt("cmp_accept", value); }
}
