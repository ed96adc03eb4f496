/// <summary>
/// Names four upgrade states by fixed number; 3 is not assigned.
/// </summary>
public enum Upgrade_State { Lock = 1, Count_Down = 2, Available = 4, Full = 5 }
