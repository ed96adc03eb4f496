using Lobbyhop.LocalServices;

namespace Lobbyhop.Bot;

/// <summary>The game as it is installed, from the first start on: with its server and an empty data folder, in stepped time.</summary>
public sealed class WholeGame : IDisposable
{
    readonly string folder;
    readonly bool keeps;
    readonly LocalServer server;

    /// <param name="data">The folder in which the player's data stays afterwards; or none.</param>
    public WholeGame(int seed, string? data = null)
    {
        (folder, keeps) = (data ?? Directory.CreateTempSubdirectory("lobbyhop").FullName, data != null);
        Stage = new Stage(new StageOptions { DataFolder = folder, Seed = seed });
        server = new LocalServer(new() { DataFolder = folder });
        Stage.Http.LocalServer = server.Address;
        GameStart.Begin(Stage);
    }

    public Stage Stage { get; }

    public void Frame()
    {
        // However long this machine takes to fetch and to prepare, for the player it is a frame.
        SpinWait.SpinUntil(() => !Stage.IsPreparing, TimeSpan.FromSeconds(10));
        Stage.Frame(BotGame.Step);
    }

    /// <summary>The player does something else meanwhile.</summary>
    public void Leave(TimeSpan time)
    {
        Stage.SetPaused(true);
        Stage.Frame(time.TotalSeconds);
        Stage.SetPaused(false);
    }

    public void Dispose()
    {
        Stage.Dispose();
        server.Dispose();
        if (!keeps) Directory.Delete(folder, recursive: true);
    }
}
