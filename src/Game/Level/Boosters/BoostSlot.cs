/*
 * Shows one booster as either locked or counted, with a bubble that tells when it opens. InitUI
 * settles the state and fills the bubble's text, so it has to run before ToggleInfor is of use;
 * InitData only reads the stock again. Opening the bubble starts two tweens, which HideInfor ends
 * whether it is called by a tap, by the timer or by InitUI.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace GamePlay;

/// <summary>A booster that is used while playing: how many there are, or from which level on there will be some.</summary>
public sealed class BoostSlot : Component
{
    const float Step = .12f, InforShown = 3;

    public BoostType type;
    public Button button => Get<Button>()!;
    public Image imgBoost = null!;

    [Lobbyhop.Host.Layouts.Names("picture")]
    public string icon = "", iconDis = "";
    public Node lockMark = null!, count = null!;
    public Label txtNum = null!;

    /// <summary>The bubble that says when the booster opens.</summary>
    public Node infor = null!;
    public Label txtLock = null!;

    Sequence? tweenShow;
    Tween? tweenHide;

    public bool IsUnlock { get; private set; }
    public int Owned { get; private set; }

    public void InitUI()
    {
        IsUnlock = BoostManager.IsUnLock(type);
        imgBoost.Picture = IsUnlock ? icon : iconDis;
        (lockMark.Active, count.Active) = (!IsUnlock, IsUnlock);
        if (!IsUnlock) txtLock.Text = BoostManager.UnlockText(type);
        HideInfor();
        InitData();
    }

    public void InitData()
    {
        Owned = CurrencyManager.GetBoosterQuantity(type);
        // With 120 owned the label reads 99+ while Owned stays 120; with none it reads +.
        txtNum.ShowOwned(Owned, most: 99);
    }

    public void ToggleInfor()
    {
        if (infor.Active)
        {
            HideInfor();
            return;
        }
        infor.Active = true;
        tweenShow = infor.Sequence().Append(infor.ScaleTo(1.1f, Step)).Append(infor.ScaleTo(.95f, Step)).Append(infor.ScaleTo(1, Step));
        tweenHide = infor.After(InforShown, HideInfor);
    }

    public void HideInfor()
    {
        infor.Active = false;
        tweenShow?.Kill();
        // Otherwise the timer of a bubble closed early would also shut one reopened within its
        // three seconds.
        tweenHide?.Kill();
    }
}
