/*
 * Compares the things in a hotel's house with its upgrade rows and its config. Broken chains four
 * groups of rules, which do not depend on each other and yield plain sentences; HotelCheck adds
 * the file and drops repeats. Things are tied to their rows by upgradeByConfigName, and a name
 * without rows gives the loops over rows nothing to report. Taps compares lists that refer to each
 * other by place id.
 */
using GamePlay;
using Lobbyhop.Host;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Pack.Checks.Hotels;

/// <summary>The hotel's things fit their upgrades, and show what the player asks of them.</summary>
sealed class ItemRules(HotelSheet hotel, Pictures pictures)
{
    public IEnumerable<string> Broken() => Upgrades().Concat(Machines()).Concat(Taps()).Concat(Orders());

    IEnumerable<string> Upgrades()
    {
        foreach (var thing in hotel.House.GetAllBelow<ResourceFile>())
        {
            // The listed images win; the thing's own Image counts only when the list is empty.
            // With neither, there is nothing to check.
            var images = thing.listImgItem.Count > 0 ? thing.listImgItem : thing.Get<Image>() is { } own ? [own] : [];
            // Each image needs one picture for each level: for a node named bed at level 2 in
            // hotel 3 that is hotels/hotel3/atlas/bed-2, or hotels/hotel3/upgrade/bed-2 if
            // loadFromAtlas is off.
            foreach (var row in hotel.RowsOf(thing.upgradeByConfigName))
                foreach (var image in images)
                    if (hotel.PathOf($"{image.Node.Name}-{row.level}", thing.loadFromAtlas) is var path && !pictures.Has(path))
                        yield return $"{row.configName} has no picture '{path}'.";
        }
    }

    IEnumerable<string> Machines()
    {
        foreach (var machine in hotel.House.GetAllBelow<CreateOtherItemWhenChangeState>())
        {
            string name = machine.Get<ResourceFile>()?.upgradeByConfigName ?? "";
            // The last child is no place for a product, so four children hold three, and a row
            // with quantity 4 is reported. Best gives 0 for a machine without rows.
            int places = (machine.target ?? machine.Node).Children.Count - 1, most = hotel.Best(name, static r => r.quantity);
            if (places < most) yield return $"{machine.Node.Name} has {places} places for {most} products, and its last child is none.";
        }
        foreach (var start in hotel.House.GetAllBelow<StartAnimationOnCreate>())
            foreach (var row in hotel.RowsOf(start.Get<ResourceFile>()?.upgradeByConfigName ?? ""))
                if (!start.data.Exists(d => d.upgradeLevel == row.level))
                    yield return $"{start.Node.Name} has no look for its level {row.level}.";
    }

    IEnumerable<string> Taps()
    {
        var markers = hotel.House.Get<PositonCheckManager>()!.listChecker;
        var ripples = hotel.House.Get<TouchHelper>()!.listTouch.Select(static ripple => ripple.touchId).ToHashSet();
        var items = hotel.House.Get<InteractItemManager>()!;
        // Thing and place belong together by index. Zip stops at the shorter list without a word;
        // WayRules reports lists of unequal length.
        foreach (var (thing, place) in items.listInteractItem.Zip(items.listPosInteractId))
            if (thing is not InteractItemCounter && !markers.Exists(m => m.positionId == place))
                yield return $"There are no numbers for taps at {place}.";
        foreach (int place in items.listPosInteractId.Where(place => !ripples.Contains(place)))
            yield return $"There is no ripple at {place}.";
        // A touchId of -1 is exempt; other ids must be among the places of the tappable things.
        foreach (var food in hotel.Config.listFoodInfor)
            if (food.touchId != -1 && !items.listPosInteractId.Contains(food.touchId))
                yield return $"'{food.nameCode}' has the touchId {food.touchId}, where nothing can be tapped.";
        // Work is grouped by worker and by whether it is ServeInRoom. The same worker may
        // therefore have one of each below a thing, but not two of one group.
        foreach (var thing in items.listInteractItem)
            if (thing.Node.GetAll<StaffItem>().GroupBy(KindOf).Any(static g => g.Count() > 1))
                yield return $"One tap on {thing.Node.Name} asks one person for two things.";
        // Only rows that target the customer are bound to Enable; those for staff may have another
        // ownerAnimation.
        foreach (var room in items.listInteractItem.SelectMany(static i => i.Node.GetAll<InteractToMove>()))
            if (room.data.Exists(static r => r is { target: TargetItem.Customer, ownerAnimation: not RoomAnim.Enable }))
                yield return $"{room.Node.Name} takes guests only while it shows 'enable', or one could get two rooms.";
    }

    /// <summary>A room is served or cleaned, never both.</summary>
    static (TargetItem, bool) KindOf(StaffItem work) => (work.Worker, work is ServeInRoom);

    IEnumerable<string> Orders()
    {
        // The names multiply with the upgrades: foodImage tea with two items of 2 and 3 levels
        // needs six pictures, from tea-1-1 to tea-2-3. Without such items foodImage alone is the
        // name.
        foreach (var food in hotel.Config.listFoodInfor.Where(static f => f.foodImage != ""))
            foreach (string name in NamesOf(food))
                if (hotel.PathOf(name, food.loadFromAtlas) is var path && !pictures.Has(path))
                    yield return $"'{food.nameCode}' has no picture '{path}'.";
    }

    /// <summary>One for each combination of the upgrades that change its look.</summary>
    IEnumerable<string> NamesOf(FoodInfor food) => food.loadFoodByUpgrade.Aggregate((IEnumerable<string>)[food.foodImage],
        (names, item) => names.SelectMany(n => hotel.RowsOf(item).Select(r => $"{n}-{r.level}")));
}
