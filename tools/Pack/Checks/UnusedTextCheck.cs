using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Xml.Linq;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Pack.Checks;

/// <summary>
/// Every term is used by a layout, a table or the code. Code may put a term together, like "goal_" and a kind, so a term
/// counts if it can be cut into words of those, and numbers.
/// </summary>
public sealed class UnusedTextCheck : ICheck
{
    const int ShortestWord = 3;

    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        if (workshop.Texts?.GetValueOrDefault(TextCheck.First) is not { } texts) return [];
        var words = WordsOfCode(typeof(UIConstants)).Concat(WordsOfCode(typeof(TableRules))).Concat(WordsOfData(workshop.Content))
            .Concat(WordsOfLayouts(workshop)).ToHashSet();
        return texts.Values.Where(text => !IsMadeOf(text.Term, words))
            .Select(text => text.Fault($"Nobody uses '{text.Term}'.") with { IsWarning = true });
    }

    static bool IsMadeOf(string term, HashSet<string> words)
    {
        if (words.Contains(term)) return true;
        // Which beginnings of the term can be put together.
        var reached = new bool[term.Length + 1];
        reached[0] = true;
        for (int start = 0; start < term.Length; start++)
            for (int end = start + 1; reached[start] && end <= term.Length; end++)
                reached[end] |= IsPiece(term[start..end], words);
        return reached[^1];
    }

    static bool IsPiece(string piece, HashSet<string> words) =>
        piece == "_" || piece.All(char.IsDigit) || (piece.Length >= ShortestWord && words.Contains(piece));

    /// <summary>
    /// Every text constant of the program that a class is in. The rules of the tables know terms that no screen shows yet.
    /// </summary>
    internal static IEnumerable<string> WordsOfCode(Type someClass)
    {
        using var file = new PEReader(File.OpenRead(someClass.Assembly.Location));
        var reader = file.GetMetadataReader();
        var found = new List<string>();
        for (var handle = MetadataTokens.UserStringHandle(1); !handle.IsNil; handle = reader.GetNextHandle(handle))
            found.Add(reader.GetUserString(handle));
        return found;
    }

    static IEnumerable<string> WordsOfData(Content content) =>
        new[] { "tables", "hotels", "games", "store", "server/data" }.SelectMany(content.List).Where(path => path.EndsWith(".json"))
            .SelectMany(path => ((JContainer)JToken.Parse(content.ReadText(path)!)).Descendants())
            .OfType<JValue>().Where(value => value.Type == JTokenType.String).Select(value => (string)value!);

    static IEnumerable<string> WordsOfLayouts(Workshop workshop)
    {
        foreach (var path in workshop.Content.List("layouts").Where(path => path.EndsWith(".xml")))
            foreach (var element in XDocument.Parse(workshop.Content.ReadText(path)!).Descendants())
                foreach (var attribute in element.Attributes()) yield return attribute.Value;
        // And what they put together from their parameters.
        foreach (var thing in workshop.Layouts.SelectMany(layout => layout.Names)) yield return thing.Name;
    }
}
