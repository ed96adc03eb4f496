using System.Runtime.InteropServices;
using GamePlay;

/// <summary>A letter to the support, with what they need to know about the player.</summary>
public static class SupportMail
{
    const string Product = GameUtils.ProductName, LineBreak = "\r\n", Request = "Please keep this user infomation:";

    /// <summary>Like 105080 for version 1.5.80.</summary>
    static int BuildCode => Version.Parse(GameUtils.AppVersion) is var v ? v.Major * 100_000 + v.Minor * 1000 + v.Build : 0;

    static int Hotel => GamePlayManager.currentHotel;

    /// <summary>
    /// The first part of the device's id, enough to tell devices apart. The whole id logs in to the account, and other users of the
    /// computer can read the address that a mail program is started with.
    /// </summary>
    static string Device => DataLoginUtils.GetDeviceID().Split('-')[0];

    /// <summary>Opens the player's mail program.</summary>
    /// <param name="firstLine">What the player has to say, if the game knows it already.</param>
    public static void Write(string subject, string firstLine = "") => Open(subject, firstLine,
    [
        new('-', 62),
        Request,
        $"[UserID]: {DataLoginUtils.SyncUserId}",
        $"[User]: {GameAnalytics.GetUserType()}",
        $"[Current_Hotel]: {Hotel}",
        $"[Current_Level]: {DataManager.Get().GetHotelLevel(Hotel)}",
        $"[Version]: {GameUtils.AppVersion}",
        $"[Build_Code]: {BuildCode}",
        $"[Platform]: {GameUtils.Platform}",
        $"[OS]: {RuntimeInformation.OSDescription}",
        $"[DeviceID]: {Device}",
        $"[GAME]: {Product}",
        new('-', 65),
    ]);

    /// <summary>For a player who would rather not rate the game. It has labels of its own, and names the account too.</summary>
    public static void WriteRatingFeedback() => Open("Feedback Rate", I18nExtension.GetTextI18n("content_email_rate"),
    [
        new('-', 81),
        Request,
        $"[UserID: ]{DataLoginUtils.SyncUserId} -- {DataLoginUtils.SyncUserName} -- {DataLoginUtils.SocialName}",
        $"[User: ]{GameAnalytics.GetUserType()}",
        $"[Current Hotel: ]{Hotel}",
        $"[Current Level: ]{DataManager.Get().GetHotelLevel(Hotel)}",
        $"[Version: ]{GameUtils.AppVersion}",
        $"[Build code: ]{BuildCode}",
        $"[Platform: ]{GameUtils.Platform} Version {RuntimeInformation.OSDescription}",
        $"[DeviceID: ] {Device}",
        $"[GAME]: {Product}",
        new('-', 82),
    ]);

    static void Open(string subject, string firstLine, string[] details)
    {
        string[] lines = [.. Enumerable.Repeat(" ", 10), .. details, .. Enumerable.Repeat("", 5)];
        string body = UISetting.EscapeURL(firstLine + string.Join(LineBreak, lines));
        UIUtils.forceOpenURL($"mailto:{GameSettings.Current.support}?subject={UISetting.EscapeURL($"{subject} {Product}")}&body={body}");
    }
}
