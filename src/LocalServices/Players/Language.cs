namespace Lobbyhop.LocalServices;

/// <summary>A language that the server's content speaks: a row of languages.json.</summary>
/// <param name="Name">As the game reports it at the login, like "German".</param>
/// <param name="Code">By which the content's texts name it, like "de".</param>
/// <param name="Guest">What a player without a name is called; the number follows.</param>
sealed record Language(string Name, string Code, string Guest)
{
    /// <summary>The first row stands in for languages that are missing.</summary>
    public static Language Of(string? name, Language[] all) => Array.Find(all, row => row.Name == name) ?? all[0];
}
