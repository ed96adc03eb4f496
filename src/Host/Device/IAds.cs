namespace Lobbyhop.Host.Device;

/// <summary>An ad mediation service. It answers through its listener, on the game's thread and never inside a call.</summary>
public interface IAds
{
    string Name { get; }

    /// <summary>Whether the player has agreed to the use of personal data.</summary>
    bool Consent { get; set; }

    void Start(string appKey, IAdsListener listener);
    bool IsLoaded(AdKind kind);
    void Load(AdKind kind);
    void Show(AdKind kind);

    /// <summary>Writes the state of the service to the log.</summary>
    void ValidateIntegration();
}
