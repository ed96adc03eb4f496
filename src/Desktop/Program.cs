using Lobbyhop.Desktop;
using Lobbyhop.Host;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Sound;
using Lobbyhop.Host.Window;

var settings = Settings.Read(args);
if (settings == null) return ExitCode.WrongSetting;

using var stage = new Stage(new StageOptions
{
    DataFolder = settings.DataFolder,
    Content = settings.Content,
    Device = new DesktopDevice(),
    DeviceTime = () => DateTime.Now,
    Speaker = settings.Silent ? new SilentSpeaker() : new SdlSpeaker(),
});
GameStart.Begin(stage);
try
{
    using var window = new GameWindow(stage, new WindowOptions
    {
        Title = "Lobbyhop",
        Icon = "brand/icon",
        OnProcessor = settings.OnProcessor,
        IgnoreFocus = settings.IgnoreFocus,
    });
    window.Run();
    return ExitCode.Fine;
}
catch (NoWindowException e)
{
    Console.Error.WriteLine(e.Message);
    return ExitCode.NoWindow;
}
