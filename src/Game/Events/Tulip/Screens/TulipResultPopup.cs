using GamePlay;
using Lobbyhop.Host.Interface;

namespace EventTulip;

/// <summary>The end of a tulip level: where the player stands in the stage, and the way back to the garden.</summary>
public abstract class TulipResultPopup : UIPopup
{
    public Button btnOk = null!;
    public LevelPath path = null!;

    protected override void InitEvents()
    {
        APIManager.playTulip = true;
        btnOk.AddListener(OnClickBtnClose);
    }

    public override void OnClickBtnClose()
    {
        OnHideAnimation();
        LevelExit.FromEventHotel();
    }
}
