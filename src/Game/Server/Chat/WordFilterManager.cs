using System.Text.RegularExpressions;

/// <summary>Cleans what the player types: bad words and addresses are masked, shouting and rows of punctuation toned down.</summary>
public static partial class WordFilterManager
{
    const string Sources = "words";

    static readonly PerStage<HashSet<string>> badWords = new(static () => new(StringComparer.OrdinalIgnoreCase));

    /// <summary>Reads the lists of all languages, since players write in any of them.</summary>
    public static void Init()
    {
        var content = Stage.Current.Content;
        foreach (string source in content.List(Sources).Where(static path => path.EndsWith(".txt")))
            badWords.Value.UnionWith(content.ReadText(source)!.Split('\n', StringSplitOptions.TrimEntries));
    }

    public static string Replace(string text)
    {
        text = Address().Replace(text, Mask);
        text = Word().Replace(text, static word => badWords.Value.Contains(word.Value) ? Mask(word) : word.Value);
        text = Shouting().Replace(text, static shout => shout.Value.ToLowerInvariant());
        return PunctuationRow().Replace(text, static row => row.Value[..3]);
    }

    static string Mask(Match match) => new('*', match.Length);

    [GeneratedRegex(@"(https?://|www\.)\S+|[\w.+-]+@[\w-]+\.[\w.-]+"
        + @"|\b[\w.-]+\.(com|net|org|info|io|gg|de|at|ch|uk|ru|xyz)\b(/\S*)?", RegexOptions.IgnoreCase)]
    private static partial Regex Address();

    [GeneratedRegex(@"\p{L}+")]
    private static partial Regex Word();

    /// <summary>Three or more words in capitals. A single one may be an abbreviation or a gift code.</summary>
    [GeneratedRegex(@"\b\p{Lu}{2,}(\W+\p{Lu}{2,}){2,}\b")]
    private static partial Regex Shouting();

    [GeneratedRegex(@"[!?.,;:]{4,}")]
    private static partial Regex PunctuationRow();
}
