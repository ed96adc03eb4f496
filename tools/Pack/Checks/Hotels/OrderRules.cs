/*
 * Translates order templates into names and names into unlock levels and coins. A template has one
 * list of numbers for each step of the hotel's stepDefine, and NamesOf turns it into the things
 * ordered. Broken must find no fault before Most is called, which LevelRules sees to. Most is an
 * upper bound for the goal that the level sets, not a forecast of a usual game.
 */
using GamePlay;

namespace Lobbyhop.Pack.Checks.Hotels;

/// <summary>What guests of one hotel can order, and what they bring at most.</summary>
sealed class OrderRules(HotelSheet hotel)
{
    List<StepDefine> Steps => hotel.Config.stepDefine;

    public IEnumerable<string> Broken(List<List<int>> template, int level)
    {
        // The loop below uses one index for both lists, so it needs equal counts.
        if (template.Count != Steps.Count)
        {
            yield return $"An order has {template.Count} steps instead of {Steps.Count}.";
            yield break;
        }
        for (int i = 0; i < template.Count; i++)
        {
            if (template[i].Count > 1 && template[i].Count != Steps[i].subOrder.Count)
                yield return $"An order has {template[i].Count} numbers for the {Steps[i].subOrder.Count} choices of {Steps[i].orderCode}.";
            // A single number is not read as a count: NamesOf takes the first choice once,
            // whatever the number is.
            if (template[i] is [0]) yield return "[0] orders one; [] orders nothing.";
        }
        var names = NamesOf(template).ToList();
        if (names.Count == 0) yield return "An order is empty.";
        // A room counts from its own unlock level, other things from the latest unlock among their
        // priceFoodByUpgrade. With unlocks at 3 and 6, the thing is reported up to level 5.
        foreach (string name in names.Where(n => UnlockOf(n) > level)) yield return $"{name} is not there yet.";
    }

    /// <summary>
    /// For the choices tea, cake and juice, [2, 0, 1] gives tea, tea, juice, and [] gives nothing.
    /// ElementAtOrDefault keeps a list with too many numbers from throwing, so Broken can report it
    /// and go on.
    /// </summary>
    IEnumerable<string> NamesOf(List<List<int>> template) => template.SelectMany((counts, i) =>
        counts.Count == 1 ? [Steps[i].subOrder[0]] : counts.SelectMany((count, choice) =>
            Enumerable.Repeat(Steps[i].subOrder.ElementAtOrDefault(choice) ?? "", count)));

    /// <summary>A room that is asked for, or a thing from a machine.</summary>
    int UnlockOf(string name) => hotel.Config.listRoom.Find(r => r.nameCodeOrder == name) is { } room
        ? hotel.UnlockOf(room.roomName)
        : (hotel.Config.GetFoodInforByNameCode(name)?.priceFoodByUpgrade ?? []).Select(hotel.UnlockOf).DefaultIfEmpty(1).Max();

    /// <summary>What the level's goal counts when all guests are content, in the rooms they asked for, with the best upgrades.</summary>
    public int Most(LevelData level)
    {
        // Where special guests count towards num_cus, they are taken off here, as their orders are
        // added separately below.
        int guests = level.num_cus - (hotel.Config.CountsSpecialCus ? level.special_orders.Count : 0);
        // These three goals get at most one from each guest.
        if (level.smiles + level.keys + level.match_keys > 0) return guests;
        int Worth(IEnumerable<string> names) => level.gold > 0 ? names.Sum(CoinsOf) : names.Count(IsPaid);
        // The best orders come first, so a last incomplete round takes the highest ones: five
        // guests and orders worth 20 and 30 bring 30 + 20 + 30 + 20 + 30 = 130.
        var worths = level.orders.Select(o => Worth(NamesOf(o))).OrderDescending().ToList();
        // When the orders are used up they begin anew.
        int stays = worths.Count == 0 ? 0 : Enumerable.Range(0, guests).Sum(i => worths[i % worths.Count]);
        return stays + Worth(level.special_orders.Take(hotel.Config.GetMaxCusSpecial()).SelectMany(NamesOf)) + Worth(ShowsOf(level));
    }

    /// <summary>The best paid show each time, then the closing order.</summary>
    IEnumerable<string> ShowsOf(LevelData level)
    {
        if (level.num_music_show <= 0 || hotel.House.GetAllBelow<MusicShowController>().FirstOrDefault() is not { } stage) return [];
        string best = stage.listShow.Select(static s => s.showName).MaxBy(CoinsOf)!;
        return [.. Enumerable.Repeat(best, level.num_music_show), stage.goToOrderIfFinishShow];
    }

    bool IsPaid(string name) => hotel.Config.GetFoodInforByNameCode(name) is { } food
        && (food.priceFoodByUpgrade.Count > 0 || food.cusStatus is CharacterStatus.CheckIn or CharacterStatus.CheckOut);

    int CoinsOf(string name)
    {
        if (hotel.Config.GetFoodInforByNameCode(name) is not { } food) return 0;
        // Price and bonus are added within one row before the best is taken: rows of 10 + 2 and 8
        // + 5 give 13, not 15.
        if (hotel.Config.listRoom.Find(r => r.nameCodeOrder == name) is { } wished)
            return hotel.Best(wished.roomName, static r => r.checkinPrice + r.checkinBonus);
        if (food.cusStatus == CharacterStatus.StorageBag) return APIManager.GetPriceServeBag();
        // The name does not tell which room the guest leaves, so the dearest checkout of the hotel
        // is assumed.
        if (food.cusStatus == CharacterStatus.CheckOut)
            return hotel.Config.listRoom.Max(r => hotel.Best(r.roomName, static u => u.checkoutPrice));
        // Each item adds its own best price: 5 from one and 3 from another make 8.
        return food.priceFoodByUpgrade.Sum(item => hotel.Best(item, static r => r.foodPrice));
    }
}
