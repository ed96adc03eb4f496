/// <summary>Whether the game server can be reached.</summary>
public sealed class InternetManager : SingletonPersistent<InternetManager>
{
    /// <summary>The developers' switch to play as without a network.</summary>
    public bool Offline { get; set; }

    public static bool HasInternet() => !Instance.Offline;
}
