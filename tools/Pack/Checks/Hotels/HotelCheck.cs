/*
 * Compares what is said about a hotel in different places: its layout, its config and its upgrade
 * table. Find first passes on the sentences of WayRules, ItemRules and StepRules, then looks up
 * the names used in the layout, and then goes the other way, from the upgrade rows back to names,
 * texts, pictures and targets. LevelCheck calls Problems too and skips a hotel's levels when the
 * list is not empty, so a new rule here can also silence the level checks.
 */
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Pack.Checks.Hotels;

/// <summary>Guests find their way through every hotel, and staff to everything in it.</summary>
public sealed class HotelCheck : ICheck
{
    public IEnumerable<ContentProblem> Run(Workshop workshop) => HotelSheet.All(workshop).SelectMany(hotel => Problems(hotel, workshop));

    internal static List<ContentProblem> Problems(HotelSheet hotel, Workshop workshop) =>
        Program.Collect($"layouts/{hotel.Layout}.xml", () => Find(hotel, workshop));

    static IEnumerable<ContentProblem> Find(HotelSheet hotel, Workshop workshop)
    {
        foreach (string says in Faults(hotel, workshop.Stage.Pictures)) yield return new($"layouts/{hotel.Layout}.xml", 1, says);

        var names = workshop.Stage.Layouts.Check(hotel.Layout).Names;
        // LayoutCheck lets these two kinds pass, as they can be looked up only in the tables of
        // one hotel.
        foreach (var thing in names)
            if (thing.Kind == "item" && hotel.Config.GetFoodInforByNameCode(thing.Name) == null)
                yield return new(thing.File, thing.Line, $"The hotel has no '{thing.Name}' in listFoodInfor.");
            else if (thing.Kind == "upgrade" && !hotel.RowsOf(thing.Name).Any())
                yield return new(thing.File, thing.Line, $"The hotel has no '{thing.Name}' in UpgradeConfig.json.");

        string upgrades = $"{hotel.Folder}/UpgradeConfig.json";
        var used = names.Where(thing => thing.Kind == "upgrade").Select(thing => thing.Name);
        // Except also drops repeats, so an unused item with three levels is reported once.
        foreach (string unknown in hotel.Upgrades.data.Select(row => row.configName).Except(used))
            yield return new(upgrades, workshop.LineOf(upgrades, unknown), $"Nothing in the hotel uses '{unknown}'.");
        if (hotel.Upgrades.auto_upgrade == 1) yield break;
        // Index comes before Where, so that data[3] still points to the fourth row when hidden
        // rows precede it.
        foreach (var (index, row) in hotel.Upgrades.data.Index().Where(row => !row.Item.IsHidden))
            foreach (string says in Faults(row, hotel, workshop))
                yield return new(upgrades, workshop.LineOf(upgrades, $"data[{index}]"), says);
    }

    static IEnumerable<string> Faults(UpgradeData row, HotelSheet hotel, Workshop workshop)
    {
        // The term holds the row's id but no level, and is looked up for level 1 only: id 5 of
        // hotel 2 needs terms ending in upgr_2_5 and upgr_des_2_5.
        if (row.level == 1)
            foreach (string term in TermsOf(hotel, row).Where(term => !workshop.HasText(term))) yield return $"There is no text '{term}'.";
        if (workshop.Stage.Pictures.WhyNot(hotel.PathOf(row.img, isInAtlas: true)) is { } noPicture) yield return noPicture;
        foreach (int id in row.targetIds.Where(id => !hotel.Upgrades.data.Exists(other => other.id == id)))
            yield return $"There is no item {id}.";
    }

    /// <summary>An item's name and what it is good for.</summary>
    static string[] TermsOf(HotelSheet hotel, UpgradeData item) =>
        Array.ConvertAll(["upgr", "upgr_des"], word => $"Upgrade/{hotel.Upgrades.prefix_multi}{word}_{hotel.Number}_{item.id}");

    internal static IEnumerable<string> Faults(HotelSheet hotel, Pictures pictures) =>
        [.. new WayRules(hotel).Broken().Concat(new ItemRules(hotel, pictures).Broken()).Concat(new StepRules(hotel).Broken()).Distinct()];
}
