/// <summary>Springs up from half its size whenever it is shown.</summary>
public sealed class PrizeEntrance : Component
{
    const float Step = .16f;

    protected override void OnEnable()
    {
        Node.Scale = new(.5f);
        Node.Sequence().Append(Node.ScaleTo(1.1f, Step)).Append(Node.ScaleTo(.95f, Step)).Append(Node.ScaleTo(1, Step));
    }
}
