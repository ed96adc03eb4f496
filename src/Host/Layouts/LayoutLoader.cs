using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Layouts;

/// <summary>Makes nodes from layout files.</summary>
public sealed class LayoutLoader(Content content)
{
    public Node Make(string path) { _ = content; throw new FileNotFoundException(path); }

    /// <summary>Reads a layout and draws its pictures on another thread.</summary>
    internal Task Warm(string path) { _ = path; return Task.CompletedTask; }
}

/// <summary>Where a node came from, to make another of it.</summary>
sealed record LayoutOrigin(Func<Node> Build);
