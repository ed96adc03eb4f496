using Lobbyhop.Host.Interface;

/// <summary>A tab of the shop. The open one is a picture of its own, because it lies in front of the panel.</summary>
public sealed class ShopButton : Component
{
    public Node selectRoot = null!;

    public Button button => Get<Button>()!;

    public void Select(bool isOpen)
    {
        selectRoot.Active = isOpen;
        Node.Active = !isOpen;
    }
}
