namespace Lobbyhop.Host.Interface;

/// <summary>What rows and columns have in common.</summary>
public abstract class Line : Group
{
    float gap;
    Place along, across = Place.Middle;

    public float Gap { get => gap; set => Set(ref gap, value); }

    /// <summary>Where the children lie when the node is longer than they are.</summary>
    public Place Along { get => along; set => Set(ref along, value); }

    /// <summary>Where each child lies between the two long edges.</summary>
    public Place Across { get => across; set => Set(ref across, value); }

    protected abstract bool Horizontal { get; }

    public override void Arrange() { }
}
