/*
 * Checks the daily bonus, the spin wheel, the ladder of watched ads and the ad bubble, one table
 * after the other, against the numbers of days, slices and rewards that their screens can show.
 */
namespace Lobbyhop.Pack.Checks;

sealed class FreeRewardRules : TableRules
{
    protected override void Check()
    {
        var days = Tables.tableDailyBonus.configs;
        // The lambda below counts this up, which works because Each calls it once per row and in
        // order. Ids 1, 2, 4 give a fault for day 4 in the place of day 3.
        int day = 0;
        Each("table_dailybonus", "", days, d => d.id == ++day ? null : $"Day {d.id} stands in the place of day {day}.");
        Require("table_dailybonus", days.Count == 7, $"There are {days.Count} days, but a week has 7.");
        Each("table_dailybonus", "", days, d =>
            d.reward.Count is 1 or 2 ? null : $"Day {d.id} has {d.reward.Count} rewards; it shows 1 or 2.");
        Shows("table_dailybonus", days.Select(d => d.icon));

        var slices = Tables.tableSpin.spinData;
        Require("table_spin_wheel", slices.Count == 8, $"There are {slices.Count} slices, but the wheel has 8.", "spinData");
        // Only the last slice is looked at, and an empty list fails too.
        Require("table_spin_wheel", slices is [.., { percentTo: >= 99 }], "No slice is hit by a draw of 99.",
            $"spinData[{slices.Count - 1}]");
        // Equal neighbours pass: 10, 10, 30 is good, but 30, 20 is a fault at the 20.
        for (int i = 1; i < slices.Count; i++)
            Require("table_spin_wheel", slices[i].percentTo >= slices[i - 1].percentTo,
                $"The percentTo of this slice is below {slices[i - 1].percentTo}, that of the one before.", $"spinData[{i}]");
        Each("table_spin_wheel", "spinData", slices, s =>
            s.rewards.Count is >= 1 and <= 3 ? null : $"A slice has {s.rewards.Count} rewards; it shows 1 to 3.");
        Require("table_spin_wheel", Tables.tableSpin.price.Count > 0, "The first spin has no price, not even 0.", "price");

        var ladder = Tables.tableWatchAds.data;
        Require("table_watch_ads", ladder.Count > 0, "The ladder has no steps.");
        Each("table_watch_ads", "data", ladder, s => s.reward.Count > 0 ? null : "This step of the ladder has no reward.");
        Require("table_bubble_ads", Tables.tableBubbleAds.rewards.Count > 0, "The bubble is empty.");
    }
}
