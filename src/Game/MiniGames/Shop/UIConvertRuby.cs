using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Asks whether to pay missing rubies in gems.</summary>
public sealed class UIConvertRuby : UIPopup
{
    public Button btnBuy = null!;
    public Label txtRubyNeed = null!, txtRubyOwned = null!, txtGem = null!;

    Action? onBuyCallBack;

    public void Init(int rubyNeed, int gemConvert, int rubyOwned, Action callBack)
    {
        txtRubyNeed.Text = rubyNeed.ToString();
        txtRubyOwned.Text = rubyOwned.ToString();
        txtGem.Text = gemConvert.ToString();
        onBuyCallBack = callBack;
    }

    public override void OnShow()
    {
        base.OnShow();
        ShowOnTopBar(static bar => bar.ShowTopBarGem());
    }

    protected override void InitEvents() => btnBuy.AddListener(OnClickBtnBuy);

    // Closes first: the callback may open the gem offer, which puts its own layout on the top bar.
    void OnClickBtnBuy()
    {
        OnHideAnimation();
        onBuyCallBack?.Invoke();
    }
}
