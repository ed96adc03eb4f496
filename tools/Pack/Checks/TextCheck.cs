/*
 * Compares the texts of each language with the English ones in both directions. Run has ReadAll
 * parse the files into one dictionary per language, and compares only if that found no fault.
 * ReadAll and Read fill one shared list of problems, to which Run adds its own.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Pack.Checks;

/// <summary>Every language has every term, once, with the same parameters in its text.</summary>
public sealed partial class TextCheck : ICheck
{
    public const string First = "English";

    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        var languages = ReadAll(workshop.Content, out var problems);
        // A file that failed to parse would make its terms look missing, so faults end the check
        // here. Remove also takes English out, or the loop would compare it with itself.
        if (problems.Count > 0 || !languages.Remove(First, out var first)) return problems;
        foreach (var (language, texts) in languages)
        {
            problems.AddRange(first.Values.Where(t => !texts.ContainsKey(t.Term))
                .Select(t => t.Fault($"'{t.Term}' has no {language} text.")));
            foreach (var text in texts.Values)
                if (!first.TryGetValue(text.Term, out var other)) problems.Add(text.Fault($"'{text.Term}' has no {First} text."));
                else if (!text.Parameters.SetEquals(other.Parameters))
                    problems.Add(text.Fault($"'{text.Term}' has other parameters than in {First}."));
        }
        return problems;
    }

    /// <summary>The texts of each language by their terms.</summary>
    /// <param name="problems">What is wrong with the files.</param>
    public static Dictionary<string, Dictionary<string, Text>> ReadAll(Content content, out List<ContentProblem> problems)
    {
        // A lambda cannot capture an out parameter, so this local names the same list.
        var found = problems = [];
        // The second part of the path is the language: "texts/German/shop.json" belongs to
        // "German".
        return content.List("texts").GroupBy(path => path.Split('/')[1])
            .ToDictionary(files => files.Key, files => Read(content, files, found));
    }

    static Dictionary<string, Text> Read(Content content, IEnumerable<string> files, List<ContentProblem> problems)
    {
        var texts = new Dictionary<string, Text>();
        foreach (string file in files)
        {
            try
            {
                foreach (var term in JObject.Parse(content.ReadText(file)!).Properties())
                {
                    var text = new Text(file, ((IJsonLineInfo)term).LineNumber, term.Name, $"{term.Value}");
                    // The first file with a term keeps it, and the fault lies with the later one.
                    if (term.Value.Type != JTokenType.String) problems.Add(text.Fault($"'{term.Name}' is no text in quotes."));
                    else if (!texts.TryAdd(term.Name, text)) problems.Add(text.Fault($"'{term.Name}' is also in {texts[term.Name].File}."));
                }
            }
            catch (JsonException e) { problems.Add(ContentProblem.In(file, e)); }
        }
        return texts;
    }

    /// <summary>
    /// Finds "{[max]}" and "{0}", also with a format, as in "{0:N0}".
    /// </summary>
    [GeneratedRegex(@"\{\[\w+\]\}|\{\d+[^}]*\}")]
    private static partial Regex Parameter();

    public sealed record Text(string File, int Line, string Term, string Says)
    {
        /// <summary>
        /// As a set, it ignores order and repetition: "{0} {1}" equals "{1} {0} {0}". But "{0}" and
        /// "{0:N0}" differ.
        /// </summary>
        public HashSet<string> Parameters => [.. Parameter().Matches(Says).Select(m => m.Value)];
        public ContentProblem Fault(string says) => new(File, Line, says);
    }
}
