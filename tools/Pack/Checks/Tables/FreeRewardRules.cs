namespace Lobbyhop.Pack.Checks;

sealed class FreeRewardRules : TableRules
{
    protected override void Check()
    {
        var days = Tables.tableDailyBonus.configs;
        Require("table_dailybonus", days.Select(d => d.id).SequenceEqual(Enumerable.Range(1, 7)), "The days are 1 to 7.");
        Require("table_dailybonus", days.All(d => d.reward.Count is 1 or 2), "A day shows one or two rewards.");
        Shows("table_dailybonus", days.Select(d => d.icon));

        var wheel = Tables.tableSpin;
        Require("table_spin_wheel", wheel.spinData.Count == 8 && wheel.spinData[^1].percentTo >= 99,
            "The wheel has eight slices, and the last ends at 99.");
        Require("table_spin_wheel", wheel.spinData.All(s => s.rewards.Count is >= 1 and <= 3), "A slice has one to three rewards.");
        Require("table_spin_wheel", wheel.price.Count > 0, "The first spin needs a price, and be it 0.");

        var ladder = Tables.tableWatchAds.data;
        Require("table_watch_ads", ladder.Count > 0 && ladder.All(s => s.reward.Count > 0), "Every step of the ladder has a reward.");
        Require("table_bubble_ads", Tables.tableBubbleAds.rewards.Count > 0, "A bubble holds something.");
    }
}
