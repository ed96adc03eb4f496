namespace GamePlay;

/// <summary>What a step does to something that can be held: nothing, hold it, let it go.</summary>
public enum StatusCare { Ignore = 0, True = 1, False = 2 }
