using System.Numerics;

namespace Lobbyhop.Host.Interface;

/// <summary>Places its children from top to bottom.</summary>
public sealed class Column : Line
{
    protected override Vector2 Way => Vector2.UnitY;
}
