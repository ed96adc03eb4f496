namespace GamePlay;

/// <summary>Empties the first places of a thing whenever it appears.</summary>
public sealed class ResetChildWhenStart : Component
{
    public int maxChild;

    protected override void OnEnable()
    {
        foreach (var child in Node.Children.Take(maxChild)) child.Active = false;
    }
}
