/*
 * Checks that the reward slots of the world tour run from 1 to maxLevel, and that each hotel has
 * enough levels.
 */
namespace Lobbyhop.Pack.Checks;

sealed class WorldTourRules : TableRules
{
    const string Table = "table_world_tour";

    protected override void Check()
    {
        var tour = Tables.tableWorldTour;
        // With maxLevel 3 and keys 1, 2 and 5, this loop reports slot 3 and the next one slot 5.
        foreach (int slot in Enumerable.Range(1, tour.maxLevel).Except(tour.reward_data.Keys))
            Require(Table, false, $"Slot {slot} of the track has no rewards.", "reward_data");
        foreach (int slot in tour.reward_data.Keys.Where(slot => slot < 1 || slot > tour.maxLevel))
            Require(Table, false, $"The track has only {tour.maxLevel} slots, so slot {slot} is never reached.", $"reward_data.{slot}");
        // A hotel without an entry gives null, which fails the comparison too.
        foreach (string hotel in Hotels.Select(h => "hotel" + h))
            Require(Table, tour.dicLevelData.GetValueOrDefault(hotel)?.Count >= tour.maxLevel,
                $"{hotel} has fewer than {tour.maxLevel} levels to draw a track from.", $"dicLevelData.{hotel}");
        Sells(Table, tour.productId);
    }
}
