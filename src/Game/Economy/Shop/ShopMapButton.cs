/// <summary>The map's button for the shop.</summary>
public sealed class ShopMapButton : MapButton
{
    protected override string Popup => UIConstants.UIShop;

    protected override void Open(Action? onHide) => UIUtils.OpenShop(onHide);
}
