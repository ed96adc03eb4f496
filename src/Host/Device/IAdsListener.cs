namespace Lobbyhop.Host.Device;

/// <summary>The events of <see cref="IAds"/>. Each show ends either closed or failed.</summary>
public interface IAdsListener
{
    void OnStarted();
    void OnLoaded(AdKind kind);
    void OnLoadFailed(AdKind kind, ServiceError error);
    void OnShown(AdImpression impression);
    void OnShowFailed(AdKind kind);

    /// <summary>The video was watched to its end. It may come just after <see cref="OnClosed"/>, in the same frame.</summary>
    void OnRewarded();
    void OnClosed(AdKind kind);
}
