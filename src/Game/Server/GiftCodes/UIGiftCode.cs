/*
 * Sends a typed gift code and shows either its rewards or the reason for a refusal. Each change of
 * the field cleans the text and decides whether the claim button can be used. The reply's Redeem
 * picks the branch: a list opens the reward box, null opens a message, and both end by emptying
 * the field.
 */
using Lobbyhop.Host.Interface;

/// <summary>The page of the settings where a gift code is typed.</summary>
public sealed class UIGiftCode : SettingPage
{
    public TextField inputCode = null!;
    public Button btnClaim = null!;
    public int minText = 8, maxText = 30;

    protected override void OnCreate()
    {
        base.OnCreate();
        inputCode.Limit = maxText;
        inputCode.Changed += _ => OnValidInputField();
        inputCode.Submitted += _ => btnClaim.Click();
        btnClaim.AddListener(OnClickBtnClaim);
        // Run once by hand, so that the button starts out disabled while the field is still empty.
        OnValidInputField();
    }

    void OnValidInputField()
    {
        // Cleaned before it is counted: if one of eight characters is removed, seven remain and
        // the button stays disabled.
        inputCode.Text = GameUtils.RemoveSpecialChars(inputCode.Text);
        btnClaim.Interactable = inputCode.Text.Length >= minText;
    }

    void OnClickBtnClaim()
    {
        // Held in a local, so that request, Redeem and tracking all use the same code even if the
        // field changes meanwhile.
        string code = inputCode.Text;
        UIUtils.SendWithIndicator(new APIClaimGiftCode(code), reply =>
        {
            if (reply.Redeem(code) is { } rewards) Grant(code, rewards);
            else ShowRefusal(reply.Refusal);
        });
    }

    void Grant(string code, List<GameRewardItem> rewards) => UIUtils.CreatRewardBox(new() { rewards = rewards, onClaim = Finish },
        new() { ["gift_code"] = code, ["detail"] = "claim gift code" });

    void ShowRefusal(string term) => UIUtils.ShowMsgBox(new()
    {
        title = "notice",
        message = term,
        yesText = "btn_ok",
        chooseYes = EmptyField,
        hideCloseBtn = true,
        hideOutSideBtn = true,
    });

    void Finish()
    {
        EmptyField();
        if (Alive) Close();
    }

    void EmptyField()
    {
        if (Alive) inputCode.Text = "";
    }
}
