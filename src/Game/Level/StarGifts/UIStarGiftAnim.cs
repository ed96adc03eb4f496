/// <summary>A star on its way into the bar.</summary>
public sealed class UIStarGiftAnim : Component
{
    const float Seconds = .5f, Arc = 1.5f;

    public Node star = null!;

    public void Fly(Vector2 from, Vector2 to, Action arrived)
    {
        Node.Active = true;
        (star.WorldPosition, star.Rotation) = (from, 0);
        star.TurnTo(360, Seconds);
        star.ThrowWorldTo(to, Arc, Seconds).Then(() =>
        {
            // Hidden before the callback runs, because UIStarGiftBox reads this node's Active as a
            // star still in flight and holds its level bubble back.
            Node.Active = false;
            arrived();
        });
    }
}
