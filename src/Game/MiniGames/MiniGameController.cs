/// <summary>Starts and ends the mini-games.</summary>
public sealed class MiniGameController : SingletonPersistent<MiniGameController>
{
    /// <summary>The board of the running game.</summary>
    Node? game { get; set; }

    public bool IsPlaying() => game is { Alive: true };
}
