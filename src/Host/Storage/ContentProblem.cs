namespace Lobbyhop.Host.Storage;

/// <summary>A fault in a file of the content, written so that editors jump to it.</summary>
public readonly record struct ContentProblem(string File, int Line, string Text)
{
    /// <summary>Worth a look, but the game can live with it.</summary>
    public bool IsWarning { get; init; }

    public override string ToString() => $"{File}({Line}): {(IsWarning ? "warning" : "error")}: {Text}";
}
