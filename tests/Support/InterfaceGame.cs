/*
 * Runs the game's interface without a level, on a headless device with an empty temporary data
 * folder and headless ads. The constructor starts the stage, then the tables, the prices, the
 * first hotel and the top bar, and tests go on from there through Open, Tap and Make. Nothing
 * moves by itself: time passes only in the frames that Run and Tap ask of the stage. Make goes
 * through Bring, which packs a file and mounts it.
 */
using System.IO.Compression;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Interface;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>A new player's game with nothing but the interface, and a finger.</summary>
sealed class InterfaceGame : IDisposable
{

    public InterfaceGame(int seed = 1, string language = "en")
    {
        Stage = new Stage(new StageOptions
        {
            Content = Content.OfProgram,
            DataFolder = DataFolder,
            Seed = seed,
            Ads = Ads,
            Device = new HeadlessDevice { Language = language },
        });
        TableManager.Instance.Init();
        TableManager.Instance.tableAds.adsConfig.need_show_cmp = 0;
        IAPManager.Instance.InitProductPrice();
        HotelDataManager.SetUnlockHotel1();
        TopBarManager.Instance.Init();
        Run(.1f);
    }

    public string DataFolder { get; } = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    public Stage Stage { get; }
    public HeadlessAds Ads { get; } = new();
    public Node Canvas => PopupManager.Instance.uiCanvas;
    public TopBarController Bar => TopBarManager.Instance.topBarController!;

    /// <summary>What the game has complained of since the last call.</summary>

    /// <summary>Adds a file to the game's content, as a downloaded pack does.</summary>
    public void Bring(string path, byte[] content)
    {
        // The pack takes only the file name of the path, and creating an archive fails if it
        // exists, so each file name can be brought once per game.
        string pack = Path.Combine(DataFolder, Path.GetFileName(path) + ".pack");
        // Both must be closed before the mount, since the archive's directory is written on
        // disposal.
        using (var zip = ZipFile.Open(pack, ZipArchiveMode.Create))
        using (var file = zip.CreateEntry(path).Open()) file.Write(content);
        Stage.Content.Mount(pack);
    }

    /// <summary>Shows a layout that the test wrote itself.</summary>
    public Node Make(string xml)
    {
        Bring("layouts/Test.xml", System.Text.Encoding.UTF8.GetBytes(xml));
        return Stage.Layouts.Make("Test", Canvas);
    }

    public void Run(float seconds)
    {
        // Part of a frame counts as a whole one: .6 seconds give 36 frames, .01 gives one.
        for (int frame = 0; frame < seconds * 60; frame++) Stage.Frame(1 / 60.0);
    }

    public T Open<T>(string popupName, object? args = null, Action? closed = null) where T : UIPopup
    {
        T? opened = null;
        // The popup arrives through the callback. If that has not come within the 36 frames below,
        // the result is null in spite of the return type.
        PopupManager.Instance.OpenPopup(popupName, popup => opened = (T)popup, args, hideCallBack: closed);
        Run(.6f);
        return opened!;
    }

    public void Tap(Button button) => Tap(Stage.PlaceOf(button.Node));

    public void Tap(Vector2 at)
    {
        Stage.Pointers.Down(at);
        Stage.Frame(1 / 60.0);
        Stage.Pointers.Up(at);
        Stage.Frame(1 / 60.0);
    }

    public void Dispose()
    {
        Stage.Dispose();
        Directory.Delete(DataFolder, recursive: true);
    }
}
