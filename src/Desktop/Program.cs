/*
 * Runs the game on a desktop, from the arguments to the exit code. The settings come first, then
 * the lock on the data folder, the stage with its local services, the server's address, the first
 * scene and last the window, whose Run holds the program until it returns. What the try block
 * declares with using is disposed in reverse order, also on an exception, so the folder lock goes
 * last.
 */
using Lobbyhop.Desktop;
using Lobbyhop.Host;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Sound;
using Lobbyhop.Host.Storage;
using Lobbyhop.Host.Window;
using Lobbyhop.LocalServices;

const string Title = GameUtils.ProductName;

// Matches only when --help is the sole argument. Next to others it reaches Settings.Read, which
// does not know it, and the program ends with WrongSetting.
if (args is ["--help"])
{
    Console.WriteLine(Settings.Help);
    return ExitCode.Fine;
}
var settings = Settings.Read(args);
if (settings == null) return ExitCode.WrongSetting;
try
{
    // Comes before anything else is given the data folder; null means that the lock was not
    // obtained.
    using var folderLock = DataFolderLock.Take(settings.DataFolder, settings.IsOwnDataFolder);
    if (folderLock == null)
    {
        Tell(static () => GameStart.AlreadyRunningText);
        return ExitCode.AlreadyRunning;
    }
    var times = settings.Times ? new StartTimes() : null;

    var reminders = new LocalNotifications();
    var loginKey = new LoginKey();
    using var analytics = new LocalAnalytics(settings.DataFolder);
    using var stage = new Stage(new StageOptions
    {
        DataFolder = settings.DataFolder,
        Content = settings.Content,
        Device = new DesktopDevice(Title),
        DeviceTime = () => DateTime.Now,
        Speaker = settings.Silent ? new SilentSpeaker() : new SdlSpeaker(),
        Analytics = analytics,
        Notifications = reminders,
        Ads = new LocalAds(),
        ConsentForm = new LocalConsentForm(),
        SocialLogin = new LocalLogin(loginKey),
        Store = new LocalStore(static term => I18nExtension.GetTextI18n(term)),
        SupportDesk = new LocalSupportDesk(UIUtils.forceOpenURL),
    });
    times?.Done("the stage stands");
    var serverOptions = new LocalServerOptions
    {
        DataFolder = settings.DataFolder,
        Country = stage.Device.Country,
        Tester = settings.Tester,
    };
    // Runs only without --server. It gets the same LoginKey object as LocalLogin above, so both
    // sides of a login work with one key.
    using var server = settings.Server == "" ? new LocalServer(serverOptions with { LoginKey = loginKey }) : null;
    stage.Http.LocalServer = server?.Address ?? settings.Server;
    GameStart.Begin(stage);
    using var window = new GameWindow(stage, new WindowOptions
    {
        Title = Title,
        Icon = "brand/icon",
        Wallpaper = "brand/wallpaper",
        OnProcessor = settings.OnProcessor,
        IgnoreFocus = settings.IgnoreFocus,
        Remind = reminders.ShowDue,
    });
    times?.Done("the window is open");
    times?.FollowFirstScene(stage);
    window.Run();
    return ExitCode.Fine;
}
catch (NoWindowException e)
{
    Console.Error.WriteLine(e.Message);
    return ExitCode.NoWindow;
}
catch (UnreadableSaveException e)
{
    // The first stage is already disposed when this runs, so Tell makes another one.
    Tell(() => GameStart.UnreadableSaveText(e.File));
    return ExitCode.UnreadableSave;
}

// A stage without a data folder, only for the text in the player's language.
void Tell(Func<string> text)
{
    using var texts = new Stage(new StageOptions { Content = settings.Content, Device = new DesktopDevice(Title) });
    // The text comes as a function because it may be looked up only once the stage above exists.
    SystemMessage.Show(Title, text());
}
