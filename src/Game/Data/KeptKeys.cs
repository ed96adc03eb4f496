/// <summary>Preferences of this installation and its account. They are never journalled, and a wipe keeps them.</summary>
public static class KeptKeys
{
    public static readonly IReadOnlySet<string> All = new HashSet<string>
    {
        "dl_i", "dl_s", "dl_f", "remote_api_config", "country", "countryCode", "SyncUserId", "SyncUserName",
        "SyncFullName", "SyncLoginType", "SyncAllData", "SocialId", "SocialName", "LAST_TIME_SHOW_CMP",
        "LAST_TIME_SHOW_CMP_LV_COUNT", "SocialEmail", "SocialAvatarUrl", "SocialToken", "SyncLastTime", "AvatarId",
        "SyncForceLastDeviceId", "push_token", "push_user_id", "FIRST_LAUNCH", "chat_lang", "IABTCF_AddtlConsent",
        "IABTCF_VendorConsents", "IABTCF_PurposeConsents", "IABTCF_VendorLegitimateInterests",
        "IABTCF_PurposeLegitimateInterests",
        OpenClaims.SavedKey,
    };
}
