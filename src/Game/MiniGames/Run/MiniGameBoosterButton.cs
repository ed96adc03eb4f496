/*
 * Shows how many boosters of one type the player holds, reading the count anew whenever the button
 * is enabled and on a BoostChangeEvent, whichever type changed. At zero the plus replaces the
 * badge and the icon fades.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A booster of a game, with its count or a plus for more.</summary>
public sealed class MiniGameBoosterButton : Button
{
    const float EmptyOpacity = .45f;

    public BoostType type;
    public Image imgIcon = null!;
    public Label txtBadge = null!;
    public Node badge = null!, plus = null!;

    protected override void OnEnable()
    {
        base.OnEnable();
        this.Listen<BoostChangeEvent>(_ => Refresh());
        Refresh();
    }

    public void Refresh()
    {
        int count = DataMiniGame.GetMiniGameBoosterQuantity(type);
        txtBadge.Text = count.ToString();
        badge.Active = count > 0;
        plus.Active = count <= 0;
        imgIcon.Node.Opacity = count > 0 ? 1 : EmptyOpacity;
    }
}
