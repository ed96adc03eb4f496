using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The chat's free gift, above the messages.</summary>
public sealed class MsgGiftCodeItem : Component
{
    const string ChangeType = "CHAT_CLAIM_GIFT_CODE";

    /// <summary>The part with the code itself, which not every gift shows.</summary>
    public Node codeRoot = null!;
    public Label txtGiftCode = null!, txtTotalClaim = null!;
    public Button btnClaim = null!, btnCopy = null!;

    ChatGiftCodeData chatGiftCodeData = null!;

    /// <summary>From the tap until the refusal, or until the reward box has closed.</summary>
    public bool IsClaiming => !btnClaim.Node.Active;

    /// <summary>With true if the player has got the gift.</summary>
    public event Action<bool>? ClaimEnded;

    protected override void OnCreate()
    {
        btnCopy.AddListener(() => chatGiftCodeData.giftcode.CopyToClipboard());
        btnClaim.AddListener(OnClickBtnClaim);
    }

    public void Init(ChatGiftCodeData code)
    {
        chatGiftCodeData = code;
        codeRoot.Active = code.gift_code_type == 1;
        txtGiftCode.Text = code.giftcode;
        txtTotalClaim.SetTextI18n("Chat/gift_code_claim2", "TOTAL", code.ClaimsLeft);
    }

    void OnClickBtnClaim()
    {
        if (!UIUtils.RequireInternet(btnClaim.Node)) return;
        btnClaim.Node.Active = false;
        string code = chatGiftCodeData.giftcode;
        UIUtils.SendWithIndicator(new APIClaimGiftCode(code), reply =>
        {
            if (reply.Redeem(code) is { } rewards) Grant(rewards);
            else EndClaim(claimed: false);
        }, onFailed: () => EndClaim(claimed: false));
    }

    void Grant(List<GameRewardItem> rewards)
    {
        UIUtils.CreatRewardBox(new() { rewards = rewards, onClaim = () => EndClaim(claimed: true) },
            new() { ["change_type"] = ChangeType });
        GameAnalytics.TrackEvent(ChangeType, new() { ["change_type"] = ChangeType });

        // The answer takes the bubble off the map's button.
        GameSocketManager.Instance.EmitGetGiftCode();
    }

    void EndClaim(bool claimed)
    {
        if (!Alive) return;
        btnClaim.Node.Active = true;
        ClaimEnded?.Invoke(claimed);
    }
}
