using System.Diagnostics;
using System.Runtime.CompilerServices;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Window;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Bot;

/// <summary>The game as it is installed, with its real boot and its server, but without a window and in stepped time.</summary>
public sealed partial class WholeGame : IDisposable
{
    /// <summary>Real time for work on other threads. Only a hang takes this long, even on a busy machine.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(90);

    readonly string folder;
    Start start;

    /// <summary>Begins the boot. <see cref="WaitForMap"/> and <see cref="ClearMap"/> see it through.</summary>
    public WholeGame(Start start)
    {
        this.start = start;
        folder = start.DataFolder ?? Directory.CreateTempSubdirectory("lobbyhop").FullName;
        DataFolder = folder;
        Time = new(start.Date);
        Server = new(new() { DataFolder = folder, Clock = Time, Seed = start.Seed, Tester = start.Tester });
        Prepare();
        Boot();
    }

    /// <summary>A new one after each restart.</summary>
    public Stage Stage { get; private set; } = null!;
    public LocalServer Server { get; }
    public SteppedTime Time { get; }

    /// <summary>Of the current device.</summary>
    public string DataFolder { get; private set; }

    /// <summary>While set, frames are drawn into this window and take their input from it.</summary>
    public GameWindow? Window { get; set; }

    /// <summary>Draws each frame without a window. Null: nothing is drawn.</summary>
    public Action<Stage>? Draw { get; set; }

    public event Action? FrameStarting;
    public event Action? FramePassed;

    public void Frame() => Frame(BotGame.Step);

    void Frame(double seconds)
    {
        // However long this machine takes to fetch and to prepare, for the player it is a frame.
        WaitForRequests();
        Time.Advance(TimeSpan.FromSeconds(seconds));
        FrameStarting?.Invoke();
        if (Window == null) Stage.Frame(seconds, Draw);
        else Window.Frame(seconds);
        FramePassed?.Invoke();
    }

    /// <summary>Until all requests and other work on threads have ended. Their results come with the next frame.</summary>
    public void WaitForRequests() => SpinWait.SpinUntil(() => !Stage.IsPreparing, patience);

    public void Run(float seconds)
    {
        for (float time = 0; time < seconds; time += BotGame.Step) Frame();
    }

    /// <param name="seconds">Of game time, after which it fails.</param>
    public void WaitUntil(Func<bool> happened, float seconds = 30, [CallerArgumentExpression(nameof(happened))] string what = "")
    {
        for (float time = 0; !happened(); time += BotGame.Step)
        {
            if (time > seconds) throw Failure($"Waited in vain for {what}");
            Frame();
        }
    }

    /// <summary>
    /// For what takes real time that the stage does not know of, such as a message on a socket. Hardly any game time passes.
    /// </summary>
    public void WaitForThreads(Func<bool> happened, [CallerArgumentExpression(nameof(happened))] string what = "")
    {
        var waited = Stopwatch.StartNew();
        while (!happened())
        {
            if (waited.Elapsed > patience) throw Failure($"Waited in vain for {what}");
            Thread.Sleep(2);
            Frame(.0005);
        }
    }

    /// <summary>The window is minimised for that long.</summary>
    public void Leave(TimeSpan time)
    {
        Stage.SetPaused(true);
        Frame(time.TotalSeconds);
        Stage.SetPaused(false);
    }

    /// <summary>The machine sleeps for that long with the game open: the date goes on, and the seconds since the start stand still.</summary>
    public void Sleep(TimeSpan time)
    {
        Time.Advance(time);
        Frame();
    }

    /// <summary>The game stays on the screen until shortly before the next midnight, and then beyond it.</summary>
    public void StayUpPastMidnight()
    {
        const int Before = 3;
        var left = Time.LocalNow.Date.AddDays(1) - Time.LocalNow;
        if (left.TotalSeconds > Before) Frame(left.TotalSeconds - Before);
        Run(2 * Before);
    }

    /// <summary>Closes the game and begins a new boot after that time.</summary>
    /// <param name="killed">The game is not told that it ends.</param>
    public void Restart(TimeSpan after = default, bool killed = false, Action? whileClosed = null)
    {
        Close(killed);
        whileClosed?.Invoke();
        Time.Advance(after);
        Boot();
    }

    /// <summary>Closes the game and boots it on another device with the same server and date. The first device is "".</summary>
    /// <param name="player">The saved game of a device that is used for the first time.</param>
    public void SwitchDevice(string name, Start? player = null)
    {
        Close(killed: false);
        DataFolder = Directory.CreateDirectory(Path.Combine(folder, name)).FullName;
        if (player != null)
        {
            start = player with { DataFolder = start.DataFolder, Language = start.Language };
            Prepare();
        }
        Boot();
    }

    /// <summary>What the device calls itself from which <see cref="PushFrom"/> pushes.</summary>
    public const string OtherDevice = "Ada's laptop";

    /// <summary>Another device of the player's account pushes its save, so this one's next push meets a conflict.</summary>
    public void PushFrom(string device)
    {
        Stage.Http.Post("/api/user_sync_data",
            [new("user_id", $"{DataLoginUtils.SyncUserId}"), new("device_id", device), new("is_force_update", "1"), new("data_sync", "{}"),
                new("client_info", $$"""{"device_name":"{{OtherDevice}}"}""")], static _ => { });
        Frame();
    }

    public void Picture(string file) => Stage.SavePicture(file);

    /// <summary>An error that also says where the player is.</summary>
    public CheckFailedException Failure(string message) =>
        new($"{message} (scene {Stage.Scenes.Name}; popups: {string.Join(", ", Popups.Select(static p => p.Node.Name))})");

    void Prepare()
    {
        if (start is { HasProgress: false, Gems: null, Prepare: null }) return;
        OpenStage();
        PreparedSave.Write(start, downloaded => WaitUntil(downloaded));
        Stage.Dispose();
    }

    void Boot()
    {
        OpenStage();
        GameStart.Begin(Stage);
    }

    void OpenStage()
    {
        Stage = new Stage(new StageOptions
        {
            DataFolder = DataFolder,
            Seed = start.Seed,
            Store = new LocalStore(static term => I18nExtension.GetTextI18n(term)),
            SupportDesk = new LocalSupportDesk(UIUtils.forceOpenURL),
            Ads = new LocalAds { SoldOut = { AdKind.Interstitial } },
            ConsentForm = new LocalConsentForm(),
            SocialLogin = new LocalLogin(Server.LoginKey),
            DeviceTime = () => Time.LocalNow,
            Device = new HeadlessDevice { Language = start.Language },
        });
        Stage.Http.LocalServer = Server.Address;
        Stage.Http.Patience = patience;
    }

    void Close(bool killed)
    {
        if (!killed) Stage.Quit();
        // A request that is under way would reach the server at some moment of the next start.
        WaitForRequests();
        Stage.Dispose();
    }

    public void Dispose()
    {
        Close(killed: true);
        Server.Dispose();
        if (start.DataFolder == null) Directory.Delete(folder, recursive: true);
    }
}
