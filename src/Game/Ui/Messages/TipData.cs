/// <summary>What a <see cref="TipText"/> says, and which way it slides.</summary>
/// <param name="msg">A term.</param>
public sealed record TipData(TipDirection direction, string msg);
