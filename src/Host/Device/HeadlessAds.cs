namespace Lobbyhop.Host.Device;

/// <summary>No videos, unless a test has some, which then end in the next frame.</summary>
public sealed class HeadlessAds : IAds
{
    public bool HasVideo { get; set; }
    public bool Watched { get; set; } = true;

    public void ShowVideo(Action<bool> finished) => Stage.Current.Mailbox.Post(() => finished(Watched));
}
