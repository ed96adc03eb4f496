/*
 * Appends the arguments of each call to Installs or Shown, in call order and with repeats, so that
 * a test can read them back.
 */
namespace Lobbyhop.Host.Device;

/// <summary>A desk that only records the calls it gets.</summary>
public sealed class HeadlessSupportDesk : ISupportDesk
{
    public List<(SupportDeskAccount Account, SupportDeskOptions Options)> Installs { get; } = [];
    public List<(string Language, FaqOptions Options)> Shown { get; } = [];

    public void Install(SupportDeskAccount account, SupportDeskOptions options) => Installs.Add((account, options));
    public void ShowFaq(string language, FaqOptions options) => Shown.Add((language, options));
}
