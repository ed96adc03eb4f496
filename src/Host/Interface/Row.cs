namespace Lobbyhop.Host.Interface;

/// <summary>Places its children from left to right.</summary>
public sealed class Row : Line
{
    protected override bool Horizontal => true;
}
