namespace Lobbyhop.Pack.Sounds;

/// <summary>A mistake in a score, with the line it stands in.</summary>
public sealed class ScoreError(string text, int line = 0) : Exception(text)
{
    public int Line => line;
}
