namespace Lobbyhop.LocalServices;

/// <summary>A text of the server's content by language code, such as "de", in any letter case.</summary>
sealed class Wording() : Dictionary<string, string>(StringComparer.OrdinalIgnoreCase)
{
    /// <summary>English stands in for a language that is missing.</summary>
    public string In(string language) => this.GetValueOrDefault(language) ?? this["en"];
}
