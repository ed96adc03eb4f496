namespace Lobbyhop.LocalServices;

/// <summary>A player's result in one round of the endless challenge.</summary>
sealed record EndlessStanding
{
    public int Account { get; init; }
    public int Hotel { get; init; } = -1;
    public int Best { get; init; }
    public int Total { get; init; }
    public int GoalsClaimed { get; init; }
}
