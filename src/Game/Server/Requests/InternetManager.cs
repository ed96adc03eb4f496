/// <summary>Whether the game server can be reached. The one that comes with the game always can.</summary>
public sealed class InternetManager : SingletonPersistent<InternetManager>
{
    /// <summary>The developers' switch to play as without a network.</summary>
    public bool Offline { get; set; }

    public static bool HasInternet() => !Instance.Offline;
}
