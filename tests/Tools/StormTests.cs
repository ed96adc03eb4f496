namespace Lobbyhop.Tests;

/// <summary>A few short storms. The bot's command "storm" runs long ones.</summary>
public sealed class StormTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5)]
    public void Random_taps_and_mishaps_cause_no_error_no_debt_and_no_dead_end(int seed) =>
        Storm.Run(seed, steps: 250, Environment.GetEnvironmentVariable("SHOTS"));
}
