/*
 * Runs each tour of Tour.All as a test case of its own, by name.
 */
namespace Lobbyhop.Tests;

public sealed class TourTests
{
    public static TheoryData<string> Names => [.. Tour.All.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void The_tour_passes(string name) => Tour.Run(name, pictures: Environment.GetEnvironmentVariable("SHOTS"));
}
