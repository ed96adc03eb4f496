namespace Lobbyhop.Host.Interface;

/// <summary>Alignment within spare room. Start is left or top.</summary>
public enum Place { Start, Middle, End }
