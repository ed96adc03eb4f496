/*
 * Judges single levels of one hotel, for LevelCheck. Broken is for numbered levels: time, one goal
 * that can be reached, and orders that are unlocked by then. BrokenInEndless shares the rules in
 * Always but takes the hotel's last level for the unlocks and asks for neither goal nor time
 * limit. What orders mean and what they bring, OrderRules works out.
 */
using GamePlay;

namespace Lobbyhop.Pack.Checks.Hotels;

/// <summary>What a level of one hotel must keep to.</summary>
sealed class LevelRules(HotelSheet hotel, GeneralData general, int last)
{
    readonly OrderRules orders = new(hotel);

    public IEnumerable<string> Broken(int number, LevelData level)
    {
        foreach (string says in Always(level)) yield return says;
        // Collected first, because the count decides below whether the goal can be judged.
        var brokenOrders = level.orders.Concat(level.tut_orders).Concat(level.special_orders)
            .SelectMany(o => orders.Broken(o, number)).Distinct().ToList();
        foreach (string says in brokenOrders) yield return says;
        if (level.time_limit < 1) yield return "There is no time.";

        int[] goals = [level.gold, level.likes, level.smiles, level.keys, level.match_keys];
        // Exactly one goal may be above 0. The Max below relies on this to pick the goal that is
        // set.
        if (goals.Count(static g => g > 0) != 1)
        {
            yield return "It needs one goal.";
            yield break;
        }
        // Most looks up steps by their position in the order, so an order with too many steps
        // would make it throw.
        if (brokenOrders.Count > 0) yield break;
        int most = orders.Most(level);
        if (goals.Max() > most) yield return $"The goal is {goals.Max()}, but not more than {most} can be reached.";
        if (IsLocked(level.likes, general.unlockLike, number)) yield return "Likes are not counted yet.";
        if (IsLocked(level.smiles, general.unlockSmile, number)) yield return "Smiles are not counted yet.";
        if (IsLocked(level.match_keys, general.unlockMatchKey, number)) yield return "Wished rooms are not counted yet.";
    }

    /// <summary>The event sets goal and conditions, and everything is there.</summary>
    public IEnumerable<string> BrokenInEndless(int stage, LevelData level) =>
        Always(level).Concat(level.orders.SelectMany(o => orders.Broken(o, last)).Distinct());

    /// <summary>
    /// With an unlock at level 5 of hotel 2, the goal is reported for levels 1 to 4 there. Level 5
    /// passes, and so do the levels of other hotels.
    /// </summary>
    bool IsLocked(int goal, UnlockData unlock, int number) => goal > 0 && unlock.hotel == hotel.Number && number < unlock.level;

    static IEnumerable<string> Always(LevelData level)
    {
        var t = level.time_data;
        if (level.num_cus < 1) yield return "Nobody comes.";
        if (level.orders.Count == 0) yield return "Guests need orders.";
        if (new[] { level.no_expire, level.no_banished, level.no_trash, level.is_hard }.Any(static c => c is not (0 or 1)))
            yield return "Conditions are 0 or 1.";
        if (!HasPhases(t.timeOrderRoom) || !HasPhases(t.timeOrderFood)) yield return "timeOrderRoom and timeOrderFood need three phases.";
        // Equal times pass, which makes the span a fixed time.
        if (t.timeInitCusMin > t.timeInitCusMax || t.minTimeCallNextOrder > t.maxTimeCallNextOrder || t.timeCusSleepMin > t.timeCusSleepMax
            || t.timeInitCusSpecialMin > t.timeInitCusSpecialMax)
            yield return "A shortest time is longer than the longest one.";
    }

    /// <summary>
    /// Missing times do not match the pattern either, so they count as incomplete.
    /// </summary>
    static bool HasPhases(TimeOrder? times) => times is { timeHappy: > 0, timeSad: > 0, timeAngry: > 0 };
}
