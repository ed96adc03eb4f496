using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Pack.Checks;

/// <summary>Every language has every term, with the same parameters in its text.</summary>
public sealed partial class TextCheck : ICheck
{
    const string First = "texts/English.json";
    static readonly JsonLoadSettings strict = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        var problems = new List<ContentProblem>();
        var languages = new Dictionary<string, JObject>();
        foreach (string file in workshop.Content.List("texts").Where(p => p.EndsWith(".json")))
        {
            try { languages[file] = Read(workshop.Content, file); }
            catch (JsonReaderException e) { problems.Add(new(file, e.LineNumber, e.Message)); }
        }
        if (!languages.Remove(First, out var first)) return problems;
        foreach (var (file, texts) in languages)
        {
            problems.AddRange(Missing(first, texts).Select(t => new ContentProblem(First, LineOf(t), $"{file} has no text for '{t.Name}'.")));
            problems.AddRange(Missing(texts, first).Select(t => new ContentProblem(file, LineOf(t), $"{First} has no text for '{t.Name}'.")));
            problems.AddRange(texts.Properties().Where(t => first[t.Name] is { } other && !Parameters(t.Value).SetEquals(Parameters(other)))
                .Select(t => new ContentProblem(file, LineOf(t), $"'{t.Name}' has other parameters than in {First}.")));
        }
        return problems;
    }

    /// <summary>All terms that layouts may name; none while the file is broken, which is reported here.</summary>
    public static HashSet<string>? TermsOf(Content content)
    {
        try { return content.Has(First) ? [.. Read(content, First).Properties().Select(t => t.Name)] : null; }
        catch (JsonReaderException) { return null; }
    }

    static JObject Read(Content content, string file) => JObject.Parse(content.ReadText(file)!, strict);

    static IEnumerable<JProperty> Missing(JObject from, JObject there) => from.Properties().Where(t => there[t.Name] == null);

    static int LineOf(IJsonLineInfo json) => json.LineNumber;

    static HashSet<string> Parameters(JToken text) => [.. Parameter().Matches((string)text!).Select(m => m.Value)];

    [GeneratedRegex(@"\{\[\w+\]\}|\{\d+[^}]*\}")]
    private static partial Regex Parameter();
}
