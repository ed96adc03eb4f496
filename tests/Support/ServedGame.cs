/*
 * Joins a stage to a local server over a temporary data folder. Restart replaces only the stage,
 * while the server and the folder live on, so a test can see what outlasts a closed game.
 */
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary>A game with the server that comes with it. It can be closed and started again.</summary>
sealed class ServedGame : IDisposable
{
    public ServedGame() => Stage = Open();

    public string DataFolder { get; } = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    public LocalServer Server { get; } = new(new());
    public Stage Stage { get; private set; }

    Stage Open()
    {
        var stage = new Stage(new StageOptions { Seed = 1, DataFolder = DataFolder });
        stage.Http.LocalServer = Server.Address;
        return stage;
    }

    public void Restart(Action? whileClosed = null)
    {
        // The old stage must be closed before whileClosed runs, so that the action finds no game
        // using the folder.
        Stage.Dispose();
        whileClosed?.Invoke();
        Stage = Open();
    }

    public void Dispose()
    {
        Stage.Dispose();
        Server.Dispose();
        Directory.Delete(DataFolder, recursive: true);
    }
}
