using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The page of the settings with the version and what becomes of the player's data.</summary>
public sealed class UISettingAbout : UIBase
{
    public Node root = null!;
    public Label txtVersion = null!;
    public Button btnPolicy = null!, btnDelete = null!;

    protected override void OnCreate()
    {
        txtVersion.SetTextI18n("content_about3", "VERSION", GameUtils.AppVersion);
        btnPolicy.AddListener(() => Leave(() => UIUtils.forceOpenURL(TableManager.Instance.tableGlobal.linkPolicy)));
        btnDelete.AddListener(() => Leave(() => SupportMail.Write("Feedback delete profile", I18nExtension.GetTextI18n("content_delete_profile"))));
        btnClose!.AddListener(() => Leave(null));
        btnOutSide!.AddListener(() => Leave(null));
    }

    protected override void OnEnable()
    {
        btnOutSide!.Enabled = false;
        btnOutSide.Get<Image>()!.Darken();
        root.BounceIn(Node).Then(() => btnOutSide.Enabled = true);
    }

    void Leave(Action? action)
    {
        action?.Invoke();
        Node.Active = false;
    }
}
