namespace Lobbyhop.LocalServices;

/// <summary>A text of the server's content in each language.</summary>
sealed record Wording(string En, string De)
{
    /// <param name="language">A code like "de", in any case. English stands in for unknown ones.</param>
    public string In(string language) => language.Equals("de", StringComparison.OrdinalIgnoreCase) ? De : En;
}
