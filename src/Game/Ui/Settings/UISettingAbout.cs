/*
 * Adds the version and two ways out of the game to the settings page: the policy link, and a
 * support mail whose first line already asks for deletion. Either one closes the page after
 * handing over.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The page of the settings with the version and what becomes of the player's data.</summary>
public sealed class UISettingAbout : SettingPage
{
    public Label txtVersion = null!;
    public Button btnPolicy = null!, btnDelete = null!;

    protected override void OnCreate()
    {
        // Connects the close button and the backdrop.
        base.OnCreate();
        txtVersion.SetTextI18n("content_about3", "VERSION", GameUtils.AppVersion);
        btnPolicy.AddListener(OnClickBtnPolicy);
        btnDelete.AddListener(OnClickBtnDelete);
    }

    void OnClickBtnPolicy()
    {
        UIUtils.forceOpenURL(TableManager.Instance.tableGlobal.linkPolicy);
        Close();
    }

    void OnClickBtnDelete()
    {
        SupportMail.Write("Feedback delete profile", I18nExtension.GetTextI18n("content_delete_profile"));
        Close();
    }
}
