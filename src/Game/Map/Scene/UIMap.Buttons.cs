// The buttons around the map. Each is a layout in MapButtons/ with a component in its feature's folder.
public sealed partial class UIMap
{
    IMapButton[] buttons = [];

    /// <summary>The column of events and the grid of offers; server popups add their buttons to them.</summary>
    public Node leftButtons = null!, rightButtons = null!;

    public MiniGameButton btnMiniGame = null!;
    public DailyQuestButton btnDailyQuest = null!;
    public MapButton btnDecorate = null!, btnWatchAds = null!, btnSpin = null!, btnBackPack = null!;

    /// <summary>Brings every button up to date now, for changes that should not wait for the next second.</summary>
    public void RefreshButtonOnMap()
    {
        foreach (var button in buttons) Stage.Guard(button, static b => b.Refresh());
    }

    void StartButtons()
    {
        buttons = [.. Node.GetAllBelow<IMapButton>()];
        RefreshButtonOnMap();
        this.InvokeRepeatingSafe(RefreshButtonOnMap, 1, 1);
    }

    // Quests and tutorials press these too.
    public void OnClickBtnUpgrade(Action? onHide) => UIUtils.OpenUpgrade(onHide);
    public void OnClickBtnMiniGame(Action<UIMiniGame>? onLoaded) => btnMiniGame.OpenHub(onLoaded);
    public void OnClickBtnQuest(Action? onHideCallBack) => btnDailyQuest.Click(onHideCallBack);
    public void OnClickBtnSpin() => btnSpin.Click();
    public void OnClickBtnWatchAds() => btnWatchAds.Click();
    public void OnClickBtnDeco() => btnDecorate.Click();

    public void ZoomBackPackButton() => btnBackPack.Node.Pulse();
    public void ScrollBtnLeftToBottom() => leftButtons.Get<AutoCheckScrollBtn>()!.ResetScrollToBottom();
}
