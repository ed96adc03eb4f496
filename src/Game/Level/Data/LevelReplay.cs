/*
 * Makes a repeated level harder by a stage number from 1 to 3; other numbers change nothing.
 * Tighten works in place on the level and its timings. LevelData.Clone shares the timings, so
 * tightening a shared TimeConfig again would subtract twice.
 */
namespace GamePlay;

/// <summary>Makes a repeated level harder.</summary>
static class LevelReplay
{
    public static void Tighten(LevelData level, TimeConfig times, StageReplayData stage)
    {
        switch (stage.stage)
        {
            case 1:
                ForbidOneMore(level, times, stage);
                break;
            case 2:
                ForbidAll(level);
                break;
            // Stage 3 reads both patience settings, so neither may be null here.
            case 3:
                ForbidAll(level);
                ComeSooner(times, stage);
                times.timeOrderFood!.timeHappy -= stage.minusTimeHappy;
                times.timeOrderRoom!.timeHappy -= stage.minusTimeHappy;
                break;
        }
    }

    static void ForbidAll(LevelData level) => level.no_expire = level.no_banished = level.no_trash = 1;

    static void ComeSooner(TimeConfig times, StageReplayData stage)
    {
        times.timeInitCusMin -= stage.minusTimeInitCus;
        times.timeInitCusMax -= stage.minusTimeInitCus;
    }

    static void ForbidOneMore(LevelData level, TimeConfig times, StageReplayData stage)
    {
        // The sum counts the bans, each taken as 0 or 1. With only no_banished set it is 1, and
        // no_trash joins it; with two set, guests come sooner instead.
        switch (level.no_expire + level.no_banished + level.no_trash)
        {
            case 0: level.no_trash = 1; break;
            case 1 when level.no_banished == 1: level.no_trash = 1; break;
            case 1 when level.no_expire == 1: level.no_banished = 1; break;
            case 1: level.no_expire = 1; break;
            case 2: ComeSooner(times, stage); break;
        }
    }
}
