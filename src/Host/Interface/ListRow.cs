namespace Lobbyhop.Host.Interface;

/// <summary>A row that is in view.</summary>
/// <param name="Top">Its leading edge, seen from that of the view: 0 there, negative further on.</param>
/// <param name="Length">Its height, or its width in a horizontal list; without the gap.</param>
public readonly record struct ListRow(int Index, Node Node, float Top, float Length);
