namespace Lobbyhop.LocalServices;

/// <param name="Name">By what the player logs in: a device or somebody in a social network.</param>
/// <param name="LastDevice">The one whose saved data are the account's.</param>
/// <param name="LastSync">When they came, as text; empty while there are none.</param>
sealed record Account(int Id, string Name, string FullName, int AvatarId, string AvatarUrl, string LastDevice, string DeviceName, string LastSync);
