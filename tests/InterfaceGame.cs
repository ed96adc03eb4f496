/*
 * Sets up a stage with a fresh data folder, a headless device and headless ads, and offers tests a
 * way to open popups, tap buttons and let time pass. Nothing moves by itself: Run, Open and Tap
 * advance the stage in frames of a sixtieth of a second. Errors logged meanwhile pile up until
 * Complaints hands them over.
 */
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Interface;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>A new player's game with nothing but the interface, and a finger.</summary>
sealed class InterfaceGame : IDisposable
{
    readonly List<string> errors = [];

    public InterfaceGame(int seed = 1, string language = "en")
    {
        // Subscribed before the stage is made, so that errors during start-up are gathered too.
        Log.Written += Note;
        Stage = new Stage(new StageOptions { Content = Content.OfProgram, DataFolder = DataFolder, Seed = seed, Ads = Ads, Device = new HeadlessDevice { Language = language } });
        TableManager.Instance.Init();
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
    public string[] Complaints()
    {
        string[] found = [.. errors];
        errors.Clear();
        return found;
    }

    public void Run(float seconds)
    {
        // A part of a frame counts as a whole one: .11 seconds are 6.6 frames, so seven run.
        for (int frame = 0; frame < seconds * 60; frame++) Stage.Frame(1 / 60.0);
    }

    public T Open<T>(string popupName, object? args = null, Action? closed = null) where T : UIPopup
    {
        T? opened = null;
        PopupManager.Instance.OpenPopup(popupName, popup => opened = (T)popup, args, hideCallBack: closed);
        // The popup arrives through the callback, and these frames give it time to open. If it has
        // not come by then, the result is null in spite of the return type.
        Run(.6f);
        return opened!;
    }

    public void Tap(Button button) => Tap(Stage.DrawList.Interface.ToView(button.Node.ToWorld(button.Node.Box.Center)));

    public void Tap(Vector2 at)
    {
        // Press and release fall into separate frames, so the interface gets to see the button
        // held down.
        Stage.Pointers.Down(at);
        Stage.Frame(1 / 60.0);
        Stage.Pointers.Up(at);
        Stage.Frame(1 / 60.0);
    }

    void Note(LogLine line)
    {
        if (line.IsError) errors.Add(line.Text);
    }

    public void Dispose()
    {
        // Log.Written is static and would otherwise keep calling this instance after its test has
        // ended.
        Log.Written -= Note;
        Stage.Dispose();
        Directory.Delete(DataFolder, recursive: true);
    }
}
