/// <summary>What is known about the way to the game server.</summary>
public enum NetworkState
{
    Offline,
    PendingVerification,

    /// <summary>Nobody answered.</summary>
    Error,

    /// <summary>Somebody else answered, such as the login page of a public network.</summary>
    Mismatch,
    NetVerified,
}
