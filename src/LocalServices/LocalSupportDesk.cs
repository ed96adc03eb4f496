using Lobbyhop.Host;
using Lobbyhop.Host.Device;

namespace Lobbyhop.LocalServices;

/// <summary>A support desk that is one page of the game's server. It has no conversations, so most options change nothing.</summary>
/// <param name="open">Opens an address of that server in the player's browser.</param>
public sealed class LocalSupportDesk(Action<string> open) : ISupportDesk
{
    const string FaqPage = "/pages/faq";

    bool isInstalled;

    public void Install(SupportDeskAccount account, SupportDeskOptions options)
    {
        isInstalled = true;
        if (options.Logs) Log.Info($"The support desk of {account.Domain} is installed.");
    }

    /// <summary>The page has a section for each language, named by its code, and begins with the default one.</summary>
    public void ShowFaq(string language, FaqOptions options)
    {
        if (isInstalled) open($"{FaqPage}#{language}");
        else Log.Error("The support desk is not installed.");
    }
}
