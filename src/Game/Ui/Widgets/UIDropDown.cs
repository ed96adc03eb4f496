/// <summary>Drops into its place whenever it is shown, after a while.</summary>
public sealed class UIDropDown : Component
{
    const float From = 300, To = 205;

    Tween? drop;
    public float timeDelay = 2;

    protected override void OnEnable()
    {
        Node.Scale = Vector2.Zero;
        Node.SetLocalY(From);
        drop?.Kill();
        drop = Node.After(timeDelay, ShowAnim);
    }

    public void ShowAnim()
    {
        Node.Scale = Vector2.One;
        drop = Node.MoveTo(new(Node.Position.X, To), .5f).Eased(Ease.OutBack);
    }
}
