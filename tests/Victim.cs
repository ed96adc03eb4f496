using Lobbyhop.Host.Storage;
using Newtonsoft.Json.Linq;

/// <summary>What tests start as a process of its own, to kill it.</summary>
public static class Victim
{
    public static void Main(string[] arguments)
    {
        if (arguments is ["write", var file]) Write(file);
        if (arguments is ["play", var folder, var server]) Play(folder, server);
    }

    static void Write(string file)
    {
        var preferences = new Preferences(file);
        preferences.Game.SetString("padding", new string('x', 20_000));
        for (int i = 1; ; i++)
        {
            preferences.Game.SetInt("saved", i);
            preferences.Save();
            Console.WriteLine(i);
        }
    }

    /// <summary>The game from its start on. Every frame earns a coin; the hotel that comes next is fetched.</summary>
    static void Play(string folder, string server)
    {
        using var stage = new Stage(new StageOptions { DataFolder = folder });
        stage.Http.LocalServer = server;
        EventManager.Subscribe<BundleDownloadingEvent>(null, _ => Console.WriteLine("downloading"));
        EventManager.Subscribe<BundleDownloadCompleted>(null, _ => Console.WriteLine("downloaded"));
        stage.Scenes.Loaded += scene =>
        {
            Console.WriteLine(scene);
            if (scene == SCENE_NAME.Map) BundleGamePlayManager.CheckAutoDownLoad();
        };
        GameStart.Begin(stage);
        string unpacking = Path.Combine(folder, "GamePlayData/Hotel/Hotel2.zip.unpacking");
        while (true)
        {
            Thread.Sleep(10);
            stage.Frame(.1);
            DataManager.Get().AddCoin(1, 1);
            int coins = DataManager.Get().GetCoin(1);
            // Ten frames are a second. They pass far quicker than that here, so they wait for the disk.
            while (coins - CoinsOnDisk(folder) >= 10) Thread.Sleep(1);
            Console.WriteLine(coins);
            if (Directory.Exists(unpacking)) Console.WriteLine("unpacking");
        }
    }

    static int CoinsOnDisk(string folder)
    {
        try
        {
            var saved = JObject.Parse(File.ReadAllText(Path.Combine(folder, "preferences.json")));
            return (int)JObject.Parse((string)saved["Game"]!["hot_1_i"]!)["pc"]!;
        }
        catch (FileNotFoundException)
        {
            // The new file is just taking the place of the old one.
            return 0;
        }
    }
}
