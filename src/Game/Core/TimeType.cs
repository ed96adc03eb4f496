/// <summary>The unit of <see cref="Utility.GetTimeRemainOffDay"/>.</summary>
public enum TimeType { Hour, Minute, Second }
