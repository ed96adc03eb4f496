using System.Numerics;

namespace Lobbyhop.Host.Interface;

/// <summary>Places its children from left to right.</summary>
public sealed class Row : Line
{
    protected override Vector2 Way => Vector2.UnitX;
}
