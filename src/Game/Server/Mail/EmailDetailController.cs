/*
 * Draws the selected mail and carries out what its buttons ask for. Init must come first: it
 * stores the mail that every other method reads, then sets the action button, rewards, claim state
 * and text in turn. A gift is claimed from the server and then granted here, while a force set is
 * confirmed by the player, accepted by the server and handed to ForceSets. Replies may arrive
 * after another mail was selected or the popup was closed, so the requests hold on to their own
 * mail.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The selected mail: its text, its rewards and the one button that its kind has.</summary>
public sealed class EmailDetailController : Component
{
    public Label txtContent = null!;
    public ScrollView scrollContent = null!, scrollListReward = null!;
    public RewardList rewards = null!;
    public Countdown expiredObject = null!;
    public Button btnClaim = null!, btnConfirm = null!, btnAction = null!;
    public Node btnClaimed = null!, btnExpired = null!;

    /// <summary>Of the text: above rewards, above a button alone, and with the whole page for itself.</summary>
    public float heightAboveRewards, heightAboveButton, heightAlone;

    /// <summary>
    /// Ids whose read request has succeeded, so that selecting the mail again sends nothing. A
    /// failed request leaves the id out, and the next selection tries again.
    /// </summary>
    readonly HashSet<int> listReadMail = [];
    EmailData emailData = null!;

    EmailExtendData Extension => emailData.GetEmailExtendData();

    /// <summary>A mail with an action is drawn as a plain one with the action's button.</summary>
    EMAIL_TYPE Look => Extension.action == EMAIL_EXTEND_ACTION.NONE ? emailData.email_type : EMAIL_TYPE.NORMAL;

    protected override void OnCreate()
    {
        // Added once here and not in Init, which runs for each selection and would stack them up.
        // The handlers read emailData when clicked.
        btnClaim.AddListener(OnClickBtnClaim);
        btnConfirm.AddListener(OnClickBtnConfirm);
        btnAction.AddListener(OnClickButtonAction);
    }

    public void Init(EmailData mail)
    {
        emailData = mail;
        Get<Image>()!.Picture = Look == EMAIL_TYPE.IMPORTANT ? "letter_important" : "letter";
        btnConfirm.Node.Active = Look == EMAIL_TYPE.FORCESET;
        ShowAction();
        ShowRewards();
        ShowClaimState();
        // Has to follow ShowAction and ShowRewards, because the height of the text depends on
        // which of their nodes are active.
        ShowText();
        // A mail with a link counts as read only once the link is opened, in OnClickButtonAction.
        if (Extension.action != EMAIL_EXTEND_ACTION.OPEN_URL) MarkRead(mail);
    }

    void ShowAction()
    {
        btnAction.Node.Active = Extension.action != EMAIL_EXTEND_ACTION.NONE;
        string term = Extension.button_key_multi != "" ? Extension.button_key_multi : Extension.button_text;
        btnAction.Node.GetBelow<Label>()!.Text = I18nExtension.GetTextI18n(term);
    }

    void ShowRewards()
    {
        // A force set shows a 0 too: that balance will be emptied.
        int least = Look == EMAIL_TYPE.FORCESET ? 0 : 1;
        var shown = Look is EMAIL_TYPE.GIFT or EMAIL_TYPE.FORCESET ? emailData.ParseRewards().FindAll(r => r.number >= least) : [];
        scrollListReward.Node.Active = shown.Count > 0;
        rewards.Show(shown);
        // At least as wide as the view, and wider when the cells need it: in a view of 400 with
        // cells of 100, two rewards give 400 and six give 600, which can be scrolled.
        rewards.Node.Width = Math.Max(scrollListReward.Node.Width, shown.Count * rewards.cell.Node.Width);
        scrollListReward.HorizontalPosition = 0;
    }

    void ShowClaimState()
    {
        var expiry = emailData.TryParseExpireTime();
        bool claimed = emailData.is_claimed == 1;
        // Without an expiry the comparison with null is false, so the mail never expires. The
        // exact moment of expiry already counts as expired.
        bool expired = expiry <= TimeUtils.GetStableServerTime();
        bool isGift = Look == EMAIL_TYPE.GIFT;
        // For a gift exactly one of these three is active, and being claimed outranks being
        // expired. For other mails none is.
        btnClaimed.Active = isGift && claimed;
        btnExpired.Active = isGift && !claimed && expired;
        btnClaim.Node.Active = isGift && !claimed && !expired;
        // The component is reused, so the countdown of the mail shown before has to stop first.
        expiredObject.Stop();
        expiredObject.Node.Active = btnClaim.Node.Active && expiry != null;
        // ShowClaimState is its own callback here, so the buttons are worked out anew from the
        // server's time instead of being switched by hand.
        if (expiredObject.Node.Active) expiredObject.ShowUntil(expiry!.Value, ShowClaimState);
    }

    void ShowText()
    {
        bool hasButton = btnAction.Node.Active || Look is EMAIL_TYPE.GIFT or EMAIL_TYPE.FORCESET;
        scrollContent.Node.Height = scrollListReward.Node.Active ? heightAboveRewards : hasButton ? heightAboveButton : heightAlone;
        txtContent.Text = emailData.content;
        // Set for each mail, or a new text would open at the scroll position of the last one.
        scrollContent.VerticalPosition = 1;
    }

    void MarkRead(EmailData mail)
    {
        if (listReadMail.Contains(mail.id)) return;
        EmailManager.SendEmailRead(mail.id, () =>
        {
            listReadMail.Add(mail.id);
            // Fetches the list again, so that the map button's unread mark follows the server.
            EmailManager.FetchNewEmailData();
        });
    }

    void OnClickButtonAction()
    {
        // The other actions run in EmailExtendData.Execute when EmailManager walks the hidden
        // mails, not from this button.
        if (Extension.action != EMAIL_EXTEND_ACTION.OPEN_URL) return;
        UIUtils.forceOpenURL(Extension.web_url);
        MarkRead(emailData);
    }

    void OnClickBtnClaim()
    {
        if (!UIUtils.RequireInternet()) return;
        // Another mail may be selected before the reply comes, and the reward must belong to the
        // one that was claimed.
        var mail = emailData;
        var gift = mail.ParseRewards();
        // A heart beyond the maximum would be lost. The mail keeps it until there is room.
        if (gift is [{ type: RewardType.HEART }] && HeartManager.IsFull())
        {
            TipText.Create(btnClaim.Node, TipDirection.Up, "Email/hearts_full");
            return;
        }
        UIUtils.SendWithIndicator(new APIUserClaimGift(mail.id) { Gift = gift }, reply =>
        {
            if (reply.IsSucessRequest()) Grant(mail);
            else UIUtils.UnExpectedErrorNotice();
            EmailManager.FetchNewEmailData();
        }, onFailed: EmailManager.FetchNewEmailData);
    }

    void Grant(EmailData mail)
    {
        // Noted locally, so that the claimed mark appears without a new list and this mail cannot
        // be claimed again from here.
        mail.is_claimed = 1;
        UIUtils.CreatRewardBox(new() { rewards = mail.ParseRewards() },
            new() { ["change_type"] = TRACK_EVENT_NAME.EMAIL_GIFT, ["location"] = "Map" });
        // Redraws whichever mail is selected now. The reward box above opens even if the mailbox
        // has been closed.
        if (Alive) ShowClaimState();
    }

    void OnClickBtnConfirm() => UIUtils.ShowMsgBox(new()
    {
        title = "Email/forceset_title",
        message = "Email/forceset_message",
        yesText = "Email/btn_yes",
        noText = "Email/btn_no",
        chooseYes = () => ClaimForceSet(emailData),
    });

    /// <summary>
    /// Nothing in the save changes until the server agrees. Then ForceSets keeps the mail on disk,
    /// applies it as soon as the map can be reloaded, and reports the success.
    /// </summary>
    static void ClaimForceSet(EmailData mail)
    {
        if (!UIUtils.RequireInternet()) return;
        UIUtils.SendWithIndicator(new APIClaimForceSet(mail.id), reply =>
        {
            if (!reply.IsSucessRequest())
            {
                UIUtils.UnExpectedErrorNotice();
                return;
            }
            AudioManager.Instance.ResetMusicMap();
            ForceSets.OnConfirmed(mail);
        });
    }
}
