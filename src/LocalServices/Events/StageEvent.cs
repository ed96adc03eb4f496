namespace Lobbyhop.LocalServices;

/// <summary>An event that the game runs by itself, so that the server only says when it is on.</summary>
/// <param name="Type">The variant that the game has to ask for; empty if there are none.</param>
sealed record StageEvent(string Protocol, string Type, Schedule Schedule);
