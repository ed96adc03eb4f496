using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Layouts;

/// <summary>A layout cannot be made.</summary>
public sealed class LayoutException(IReadOnlyList<ContentProblem> problems) : ContentException(problems)
{
    /// <summary>The layout is a part for others and cannot stand alone.</summary>
    public bool NeedsParameters { get; init; }
}
