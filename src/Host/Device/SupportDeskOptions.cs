namespace Lobbyhop.Host.Device;

/// <summary>How the support desk behaves in this game. A desk ignores what it does not have.</summary>
/// <param name="CallbackObject">The name of the object that receives the desk's callbacks.</param>
/// <param name="UsesFallbackLanguage">A page that is missing in the player's language is shown in the default one.</param>
/// <param name="ScreenOrientation">-1 leaves it unspecified.</param>
public sealed record SupportDeskOptions(
    string CallbackObject,
    bool NotifiesInApp,
    bool UsesFallbackLanguage,
    bool Animates,
    bool PollsInbox,
    bool Logs,
    bool SwitchesTheme,
    bool ReportsErrors,
    int ScreenOrientation,
    IReadOnlyList<string> FileFormats);
