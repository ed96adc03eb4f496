namespace Lobbyhop.Pack.Sounds;

/// <summary>One sign in a line of music; place and length in bars, and the line in the file.</summary>
public readonly record struct Step(double At, double Length, string Sign, int Line);
