namespace Lobbyhop.LocalServices;

/// <summary>A made-up player in one round. Its plays follow from the seed, so nothing about it is stored.</summary>
/// <param name="Skill">Its points per play, as a multiple of a typical player's.</param>
sealed record Rival(int Id, double PlaysPerDay, double Skill, int Seed)
{
    /// <summary>How far a single play may lie from the rival's average, as a part of it.</summary>
    const double Luck = .35;

    /// <summary>The points of each play in that time. A later end only adds plays.</summary>
    public IEnumerable<int> Play(DateTime from, DateTime to, double typicalPoints)
    {
        var random = new Random(Seed);
        for (var time = from + Pause(random); time < to; time += Pause(random))
            yield return Math.Max(1, (int)Math.Round(typicalPoints * Skill * (1 + Luck * (2 * random.NextDouble() - 1))));
    }

    /// <summary>Exponentially distributed, which gives bursts and quiet days.</summary>
    TimeSpan Pause(Random random) => TimeSpan.FromDays(-Math.Log(1 - random.NextDouble()) / PlaysPerDay);
}
