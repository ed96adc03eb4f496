namespace Lobbyhop.LocalServices;

/// <param name="Country">A code like "AT".</param>
sealed record MadeUpPlayer(int Id, string Name, int Avatar, string Country)
{
    public Account AsAccount() => new() { Id = Id, FullName = Name, AvatarId = Avatar };
}
