using Lobbyhop.Host.Drawing;

/// <summary>What the start screen says. Its bar is seen only while there is something to wait for.</summary>
public sealed class DownloadDataScene : Component
{
    static readonly Latest<DownloadDataScene> instance = new();

    public Label txtPercent = null!;
    public Image imgProcess = null!;
    public Node groupProcess = null!;
    public UIForceDownload uiForceDownLoad = null!;

    /// <summary>None once the start is over.</summary>
    public static DownloadDataScene? Instance => instance.Value;

    protected override void OnCreate() => instance.Value = this;

    public static void ShowDownload(float progress) => Instance?.Show("downloading", progress);

    /// <summary>While the next scene comes.</summary>
    public static void ShowLoading(float progress) => Instance?.Show("loading", progress);

    void Show(string key, float progress)
    {
        groupProcess.Active = true;
        txtPercent.SetTextI18n(key, "NUM", (int)(progress * 100));
        imgProcess.Fill = progress;
    }
}
