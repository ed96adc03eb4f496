namespace Lobbyhop.Host.Storage;

/// <summary>A fault in a file of the content, written so that editors jump to it.</summary>
public readonly record struct ContentProblem(string File, int Line, string Text)
{
    public override string ToString() => $"{File}({Line}): error: {Text}";
}
