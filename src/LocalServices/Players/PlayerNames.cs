namespace Lobbyhop.LocalServices;

/// <summary>The names that other players get to see.</summary>
static class PlayerNames
{
    public const int MaxLength = 15;

    public static bool IsValid(string name) => name.Length <= MaxLength && !string.IsNullOrWhiteSpace(name)
        && name.All(c => char.IsLetterOrDigit(c) || char.IsSeparator(c));
}
