namespace Lobbyhop.Bot;

/// <summary>The game did not do what a tour or test expected of it.</summary>
public sealed class CheckFailedException(string message) : Exception(message);
