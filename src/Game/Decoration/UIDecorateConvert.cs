using Decorate;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The cards that are left become coins as it opens; its button only shows them arriving.</summary>
public sealed class UIDecorateConvert : UIPopup
{
    GameRewardItem coins = null!;

    public Button btnConvert = null!;
    public Label txtCoin = null!, txtCard = null!;
    public Image imgCoin = null!;

    public override void OnShow()
    {
        base.OnShow();
        txtCard.Text = $"{CurrencyManager.GetCardDeco()}";
        coins = DecorateManager.ConvertCards();
        txtCoin.Text = $"{coins.number}";
        imgCoin.Sprite = coins.GetIcon();
    }

    protected override void InitEvents() => btnConvert.AddListener(() =>
        UIUtils.CreatRewardBox(new() { rewards = [coins], addReward = false, onClaim = OnHideAnimation }));
}
