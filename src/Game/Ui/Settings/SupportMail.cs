using System.Runtime.InteropServices;
using GamePlay;

/// <summary>A letter to the support, with what they need to know about the player.</summary>
public static class SupportMail
{
    const string Product = "Lobbyhop", LineBreak = "\r\n";

    /// <summary>Like 105080 for version 1.5.80.</summary>
    static int BuildCode => Version.Parse(GameUtils.AppVersion) is var v ? v.Major * 100_000 + v.Minor * 1000 + v.Build : 0;

    /// <summary>Opens the player's mail program.</summary>
    /// <param name="firstLine">What the player has to say, if the game knows it already.</param>
    public static void Write(string subject, string firstLine = "") => UIUtils.forceOpenURL(
        $"mailto:{GameSettings.Current.support}?subject={UISetting.EscapeURL($"{subject} {Product}")}&body={UISetting.EscapeURL(firstLine + Body())}");

    static string Body()
    {
        int hotel = GamePlayManager.currentHotel;
        string[] lines =
        [
            .. Enumerable.Repeat(" ", 10),
            new('-', 62),
            "Please keep this user infomation:",
            $"[UserID]: {DataLoginUtils.SyncUserId}",
            $"[User]: {GameAnalytics.GetUserType()}",
            $"[Current_Hotel]: {hotel}",
            $"[Current_Level]: {DataManager.Get().GetHotelLevel(hotel)}",
            $"[Version]: {GameUtils.AppVersion}",
            $"[Build_Code]: {BuildCode}",
            $"[Platform]: {GameUtils.Platform}",
            $"[OS]: {RuntimeInformation.OSDescription}",
            $"[DeviceID]: {DataLoginUtils.GetDeviceID()}",
            $"[GAME]: {Product}",
            new('-', 65),
        ];
        return string.Join(LineBreak, lines) + string.Concat(Enumerable.Repeat(LineBreak, 5));
    }
}
