using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A small panel that explains one item. Once it has grown to its size, a tap hides it.</summary>
public sealed class BackPackItemInfor : Component
{
    public Image imgIcon = null!;
    public Label txtTitle = null!, txtDescription = null!;
    public Node root = null!;
    public Button button = null!;

    public void Show()
    {
        Node.Active = true;
        button.ClearListeners();
        root.Scale = new(.9f);
        root.ScaleTo(1, .2f).Eased(Ease.OutBack).Then(() => button.AddListener(() => Node.Active = false));
    }
}
