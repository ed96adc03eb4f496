namespace Lobbyhop.Host.Interface;

/// <summary>Where things lie in room that is left over. The start is left, or the top.</summary>
public enum Place { Start, Middle, End }
