/// <summary>What <see cref="APIServerManager"/> is doing about the changes that the server does not have yet.</summary>
enum PushState
{
    /// <summary>Nothing is pushed until a login succeeds, or the Connect that stopped the pushes is cancelled.</summary>
    Stopped,

    /// <summary>A tick every few seconds.</summary>
    Periodic,

    /// <summary>The server did not answer: a single tick, after a delay that grows.</summary>
    Retrying,

    /// <summary>The player logs out as soon as the server has everything.</summary>
    LoggingOut,

    /// <summary>No tick until the player has chosen between two saves or logs out.</summary>
    Choosing,
}
