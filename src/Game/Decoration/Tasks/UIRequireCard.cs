using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Decorate;

/// <summary>Says how many cards are missing, and leads to the next level.</summary>
public sealed class UIRequireCard : UIPopup
{
    public Button btnPlay = null!;
    public Label txtNumCard = null!;

    public void InitUI(int missing) => txtNumCard.Text = $"{missing}";

    protected override void InitEvents() => btnPlay.AddListener(() =>
    {
        OnHideAnimation();
        DecorateManager.canShowLevelGoal = true;
        UIDecorateController.Instance?.OnClickBtnBack();
    });
}
