using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>What tests start as a process of its own, to kill it.</summary>
public static class Victim
{
    const int Keys = 20, LongestPlay = 20_000;

    public static void Main(string[] arguments)
    {
        if (arguments is ["write", var file]) Write(file);
        if (arguments is ["play", var folder, var server]) Play(folder, server);
    }

    /// <summary>Goes on writing where the last one was killed. Every key gets the same number, so a mixture of two states shows.</summary>
    static void Write(string file)
    {
        var preferences = new Preferences(file);
        string ballast = new('x', 100_000);
        for (int round = Written(preferences).Max() + 1; ; round++)
        {
            for (int key = 0; key < Keys; key++) Part(preferences, key).SetInt($"key{key}", round);
            preferences.Game.SetString("ballast", ballast + round);
            preferences.Save();
            Console.WriteLine(round);
        }
    }

    /// <summary>The numbers found under all keys; one if the file is whole.</summary>
    public static int[] Written(Preferences preferences) =>
        Enumerable.Range(0, Keys).Select(key => Part(preferences, key).GetInt($"key{key}")).Distinct().ToArray();

    static PreferenceValues Part(Preferences preferences, int key) => key % 2 == 0 ? preferences.Game : preferences.Device;

    /// <summary>The game from its start on. Every frame earns a coin; the hotel that comes next is fetched.</summary>
    static void Play(string folder, string server)
    {
        using var stage = new Stage(new StageOptions { DataFolder = folder });
        (stage.Http.LocalServer, stage.Http.Patience) = (server, Timeout.InfiniteTimeSpan);
        EventManager.Subscribe<BundleDownloadingEvent>(null, _ => Console.WriteLine("downloading"));
        EventManager.Subscribe<BundleDownloadCompleted>(null, _ => Console.WriteLine("downloaded"));
        stage.Scenes.Loaded += scene =>
        {
            Console.WriteLine(scene);
            if (scene == SCENE_NAME.MAP) BundleGamePlayManager.CheckAutoDownLoad();
        };
        GameStart.Begin(stage);
        string unpacking = Path.Combine(folder, "GamePlayData/Hotel/Hotel2.zip.unpacking");
        for (int frame = 0; frame < LongestPlay; frame++)
        {
            Thread.Sleep(10);
            stage.Frame(.1);
            DataManager.Get().AddCoin(1, 1);
            // Ten frames are a second. They pass far quicker than that here, so they wait for the disk.
            stage.Preferences.Finish();
            Console.WriteLine(DataManager.Get().GetCoin(1));
            if (Directory.Exists(unpacking)) Console.WriteLine("unpacking");
        }
    }
}
