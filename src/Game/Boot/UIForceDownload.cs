using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Tells the player that something needed could not be fetched, and has it fetched again, as often as it takes.</summary>
public sealed class UIForceDownload : Component
{
    const float BeforeRetry = 2;

    public Button btnOk = null!;
    public Label txtReason = null!;
    readonly List<(Action Retry, Action GiveUp)> waiting = [];

    protected override void OnCreate() => btnOk.AddListener(Hide);

    /// <param name="giveUp">Called in place of the retry when the start screen goes before it.</param>
    public void Show(Action retry, Action giveUp)
    {
        waiting.Add((retry, giveUp));
        txtReason.SetTextI18n(DownloadData.Instance.DiskRefused ? "download_no_space" : "download_failed");
        Node.Active = true;
    }

    void Hide()
    {
        Node.Active = false;
        Node.Parent!.After(BeforeRetry, () =>
        {
            var again = waiting.ToArray();
            waiting.Clear();
            foreach (var (retry, _) in again) retry();
        });
    }

    protected override void OnDestroy()
    {
        foreach (var (_, giveUp) in waiting) giveUp();
    }
}
