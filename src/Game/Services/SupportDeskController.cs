/*
 * Installs the support desk when the singleton registers, and opens its questions and answers on
 * request.
 */
using Lobbyhop.Host.Device;

/// <summary>The support desk. It only shows its answers; players write to us through <see cref="SupportMail"/>.</summary>
public sealed class SupportDeskController : SingletonPersistent<SupportDeskController>
{
    ISupportDesk Desk => Stage.Options.SupportDesk;

    protected override void OnRegister() => Desk.Install(GameSettings.Current.supportDesk, new(
        CallbackObject: "background_image",
        NotifiesInApp: true,
        UsesFallbackLanguage: true,
        Animates: true,
        PollsInbox: false,
        Logs: true,
        SwitchesTheme: true,
        ReportsErrors: true,
        ScreenOrientation: -1,
        FileFormats: ["token"]));

    /// <summary>
    /// The desk's language comes from the player's own text table, under the term "language_code".
    /// A table without that term would pass the term itself as the language.
    /// </summary>
    public void OnShowFAQsClick() => Desk.ShowFaq(I18nExtension.GetTextI18n("language_code"),
        new() { AsksIfResolved = true, ShowsTyping = true, ShowsConversationInfo = true });
}
