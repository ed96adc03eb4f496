namespace Lobbyhop.Pack.Checks;

sealed class WorldTourRules : TableRules
{
    protected override void Check()
    {
        var tour = Tables.tableWorldTour;
        Require("table_world_tour", CountTo(tour.maxLevel, tour.reward_data.Keys), "Every slot of the track has its rewards.");
        Require("table_world_tour", Hotels.All(h => tour.dicLevelData.GetValueOrDefault("hotel" + h)?.Count >= tour.maxLevel),
            "A track can be drawn from each hotel alone.");
        Sells("table_world_tour", tour.productId);
    }
}
