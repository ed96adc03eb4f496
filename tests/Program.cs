/*
 * Runs one of two endless jobs, chosen by the arguments, and prints its progress so that whoever
 * started the process can pick the moment to end it. With "write" it saves a growing number to a
 * preferences file; with "play" it runs the game in a given data folder against a given server.
 * Other arguments match neither pattern, and the program ends at once.
 */
using Lobbyhop.Host.Storage;

/// <summary>What tests start as a process of its own, to kill it.</summary>
public static class Program
{
    public static void Main(string[] arguments)
    {
        if (arguments is ["write", var file]) Write(file);
        if (arguments is ["play", var folder, var server]) Play(folder, server);
    }

    static void Write(string file)
    {
        var preferences = new Preferences(file);
        // The long value makes each save bigger, which gives a kill more chance to land in the
        // middle of one.
        preferences.Game.SetString("padding", new string('x', 20_000));
        for (int i = 1; ; i++)
        {
            preferences.Game.SetInt("saved", i);
            preferences.Save();
            // Printed only after Save has returned: when the last line is 7, the file may hold 7
            // or already 8.
            Console.WriteLine(i);
        }
    }

    /// <summary>The game from its start on. Every frame earns a coin; the hotel that comes next is fetched.</summary>
    static void Play(string folder, string server)
    {
        using var stage = new Stage(new StageOptions { DataFolder = folder });
        stage.Http.LocalServer = server;
        // Both subscriptions come before GameStart.Begin, so that nothing the start sets off is
        // missed.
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
            // Ten milliseconds of sleep for each tenth of a second of play: the game runs at up to
            // ten times real speed.
            Thread.Sleep(10);
            stage.Frame(.1);
            DataManager.Get().AddCoin(1, 1);
            Console.WriteLine(DataManager.Get().GetCoin(1));
            if (Directory.Exists(unpacking)) Console.WriteLine("unpacking");
        }
    }
}
