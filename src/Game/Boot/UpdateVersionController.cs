using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Tells the player of a newer version of the game.</summary>
public sealed class UpdateVersionController : UIPopup
{
    public Label txtTitle = null!, txtContent = null!;
    public Button btnLater = null!, btnUpdate = null!;

    static UpdateVersionData updateData => TableManager.Instance.tableUpdate.update_data;

    /// <summary>Shown once a run, or every time when the game cannot be played without the new version.</summary>
    public static Action CanAutoPopUpdateVersion(Action? next) => () =>
    {
        if (GameUtils.isShowUpdate || !GameUtils.IsNeedUpdateVersion(GameUtils.AppVersion, updateData.version))
        {
            next?.Invoke();
            return;
        }
        GameUtils.isShowUpdate = updateData.is_force != 1;
        PopupManager.Instance.OpenPopup(UIConstants.UIUpdateVersion, hideCallBack: next);
    };

    protected override void OnEnable()
    {
        btnLater.Node.Active = updateData.is_force != 1;
        var notice = updateData.In(I18nExtension.GetTextI18n("language_code"));
        txtTitle.Text = notice.title;
        txtContent.Text = notice.content;
    }

    protected override void SetupButtonsEvent()
    {
        btnUpdate.AddListener(OnClickBtnUpdate);
        btnLater.AddListener(OnClickBtnLater);
    }

    /// <summary>The notice stays under the page that opens.</summary>
    void OnClickBtnUpdate()
    {
        UIUtils.forceOpenURL(GameSettings.Current.storePage);
        GameAnalytics.TrackEvent("UpdateVersionClick", new() { ["version"] = updateData.version });
    }

    void OnClickBtnLater()
    {
        OnHideAnimation();
        GameAnalytics.TrackEvent("UpdateVersionClickLater", new() { ["version"] = updateData.version });
    }
}
