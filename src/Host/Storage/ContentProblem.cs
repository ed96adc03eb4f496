using System.Xml;
using Newtonsoft.Json;

namespace Lobbyhop.Host.Storage;

/// <summary>A fault in a file of the content, written so that editors jump to it.</summary>
public readonly record struct ContentProblem(string File, int Line, string Text)
{
    /// <summary>Worth a look, but the game can live with it.</summary>
    public bool IsWarning { get; init; }

    /// <summary>What a reader of that file complains about.</summary>
    /// <param name="line">For complaints without a line.</param>
    public static ContentProblem In(string file, Exception e, int line = 1)
    {
        int told = e switch
        {
            JsonReaderException json => json.LineNumber,
            JsonSerializationException json => json.LineNumber,
            XmlException xml => xml.LineNumber,
            _ => 0,
        };
        // Some go on with lines of advice for programmers.
        return new(file, told > 0 ? told : line, e.Message.Split('\n')[0].TrimEnd());
    }

    public override string ToString() => $"{File}({Line}): {(IsWarning ? "warning" : "error")}: {Text}";
}
