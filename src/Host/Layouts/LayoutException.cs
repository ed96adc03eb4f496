using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Layouts;

/// <summary>A layout cannot be made; the message lists everything that is wrong with it.</summary>
public sealed class LayoutException(IReadOnlyList<ContentProblem> problems) : Exception(string.Join('\n', problems))
{
    public IReadOnlyList<ContentProblem> Problems => problems;

    /// <summary>The layout is a part for others and cannot stand alone.</summary>
    public bool NeedsParameters { get; init; }
}
