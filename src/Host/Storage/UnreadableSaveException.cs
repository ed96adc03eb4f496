namespace Lobbyhop.Host.Storage;

/// <summary>
/// A file of the saved game is there but may not be opened: it belongs to another user, or another program is using it. It is left
/// as it is, because a game that began without it would replace it.
/// </summary>
public sealed class UnreadableSaveException(string file, Exception cause) : Exception($"{file} cannot be opened: {cause.Message}", cause)
{
    public string File => file;
}
