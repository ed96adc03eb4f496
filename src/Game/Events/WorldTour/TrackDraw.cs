namespace EventWT;

/// <summary>Draws the levels of a round.</summary>
public static class TrackDraw
{
    /// <summary>Every hotel that has levels left is equally likely for each slot, and no level comes twice.</summary>
    /// <param name="hotels">Those from 1 to this one take part.</param>
    /// <returns>Empty if they have too few levels.</returns>
    public static List<LevelPlayData> Draw(TableWorldTour table, int hotels, Random random)
    {
        var pools = Enumerable.Range(1, hotels)
            .Select(hotel => (Hotel: hotel, Levels: table.dicLevelData.GetValueOrDefault("hotel" + hotel)?.ToList() ?? []))
            .ToList();
        List<LevelPlayData> track = [];
        while (track.Count < table.maxLevel)
        {
            pools.RemoveAll(static pool => pool.Levels.Count == 0);
            if (pools.Count == 0) return [];
            var (hotel, levels) = pools[random.Next(pools.Count)];
            int index = random.Next(levels.Count);
            track.Add(new() { hotelId = hotel, level = levels[index] });
            levels.RemoveAt(index);
        }
        return track;
    }
}
