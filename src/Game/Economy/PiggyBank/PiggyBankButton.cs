using Lobbyhop.Host.Drawing;

/// <summary>The map's button for the piggy bank: its gems, or how long a full one still waits.</summary>
public sealed class PiggyBankButton : MapButton
{
    public Person pig = null!;
    public Node timer = null!;
    public Label txtName = null!, txtTime = null!, txtNumber = null!;

    protected override string Popup => UIConstants.UIPiggyBank;
    protected override bool IsShown => PiggyBankManager.CanShowPiggyBankButton();

    protected override void OnCreate()
    {
        // In the icon's place, behind the tags.
        pig.Node.SiblingIndex = 0;
        base.OnCreate();
    }

    public override void Refresh()
    {
        base.Refresh();
        if (!Node.Active) return;
        bool full = PiggyBankManager.IsFull();
        timer.Active = full;
        txtName.Node.Active = !full;
        txtTime.Text = GameUtils.GetTimeStringFormat(PiggyBankManager.GetTimeRemaining());
        txtNumber.Text = full ? I18nExtension.GetTextI18n("piggy_bank_full") : $"{PiggyBankManager.GetCurrentAmount()}";
        string animation = full ? "action" : "idea";
        if (pig.Animation != animation) pig.Animation = animation;
    }
}
