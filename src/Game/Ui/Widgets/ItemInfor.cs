namespace EventHT;

/// <summary>One step of an explanation, which pops in after those before it.</summary>
public sealed class ItemInfor : Component
{
    Tween? popping;

    public void ShowAnim(float timeDelay)
    {
        Hide();
        popping = Node.Sequence().Wait(timeDelay).Call(Appear)
            .Append(Node.ScaleTo(1.1f, .2f)).Append(Node.ScaleTo(.95f, .2f)).Append(Node.ScaleTo(1, .2f));
    }

    public void Hide()
    {
        popping?.Kill();
        Node.Active = false;
        Node.Scale = Vector2.One;
    }

    void Appear()
    {
        Node.Scale = new(.5f);
        Node.Active = true;
    }
}
