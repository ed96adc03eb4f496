namespace Lobbyhop.Host.Layouts;

/// <summary>A fault in a file of the content, written so that editors jump to it.</summary>
public readonly record struct LayoutProblem(string File, int Line, string Text)
{
    public override string ToString() => $"{File}({Line}): error: {Text}";
}

/// <summary>A layout cannot be made; the message lists everything that is wrong with it.</summary>
public sealed class LayoutException(IReadOnlyList<LayoutProblem> problems) : Exception(string.Join('\n', problems))
{
    public IReadOnlyList<LayoutProblem> Problems => problems;
}
