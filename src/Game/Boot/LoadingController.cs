using Lobbyhop.Host.Drawing;

/// <summary>Covers a change of scenes, with something to read.</summary>
public class LoadingController : UIPopup
{
    const int Tips = 9;

    public Image imgFillAmount = null!;
    public Label txtLoading = null!;
    public Label txtTips = null!;
    Tween? filling;

    protected override void OnEnable()
    {
        AudioManager.Instance.StopAll();
        Show(0);
        InitTip();
    }

    protected virtual void InitTip() => txtTips.SetTextI18n("Loading/tip_" + Stage.Random.Next(1, Tips + 1));

    /// <summary>Fills the bar, then lets the scenes swap.</summary>
    public virtual void SwitchScene(Action? callBack)
    {
        filling?.Kill();
        filling = Node.Count(imgFillAmount.Fill, 1f, 1, Show).Then(() => callBack?.Invoke());
    }

    /// <summary>The next scene is there; a level brings its own music.</summary>
    public void OnSceneShown()
    {
        if (GamePlay.GamePlayManager.Instance is { inGame: true }) AudioManager.Instance.PlayAudio(AudioConstant.Bg_Gameplay);
    }

    void Show(float progress)
    {
        imgFillAmount.Fill = progress;
        txtLoading.SetTextI18n("loading", "NUM", (int)(progress * 100));
    }
}
