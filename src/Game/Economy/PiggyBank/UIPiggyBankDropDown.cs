/*
 * Runs each time the component is enabled, and hides its node if the piggy bank button may not be
 * shown. A full bank shows its amount and the bubble at once; otherwise the old amount stands
 * until ShowAdded drops the gain and counts up.
 */
using Lobbyhop.Host.Drawing;

/// <summary>Shows after a win what the level has put into the piggy bank.</summary>
public sealed class UIPiggyBankDropDown : Component
{
    const float Drop = 20, Seconds = .5f;

    public Label txtQuantity = null!, txtAddAmount = null!;
    public Node bubbleFull = null!;
    public float delayShow = 2.5f;

    protected override void OnEnable()
    {
        if (!PiggyBankManager.CanShowPiggyBankButton())
        {
            Node.Active = false;
            return;
        }
        int amount = PiggyBankManager.GetCurrentAmount();
        bool full = PiggyBankManager.IsFull();
        // With 120 in the bank and 20 just added, the label starts at 100. A full bank starts at
        // its final amount, as no counting follows.
        int before = full ? amount : amount - PiggyBankManager.addedValue;
        bubbleFull.Active = full;
        txtQuantity.Text = $"{before}";
        if (!full) this.InvokeSafe(() => ShowAdded(before, amount), delayShow);
    }

    void ShowAdded(int before, int amount)
    {
        var flyObject = txtAddAmount.Node;
        // Kept so that the label can return after its drop; without that, each showing would start
        // 20 units lower.
        var place = flyObject.At;
        txtAddAmount.Text = $"+{amount - before}";
        flyObject.Active = true;
        flyObject.MoveAtTo(place - new Vector2(0, Drop), Seconds).Eased(Ease.OutBack).Then(() =>
        {
            flyObject.Active = false;
            flyObject.At = place;
            UIUtils.OnPlayCountAnimation(before, amount, Seconds, txtQuantity);
        });
    }
}
