using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Pack.Checks.Hotels;

/// <summary>Guests find their way through every hotel, and staff to everything in it.</summary>
public sealed class HotelCheck : ICheck
{
    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        var texts = TextCheck.TextsOf(workshop.Content);
        foreach (var hotel in HotelSheet.All(workshop))
        {
            string file = $"layouts/{hotel.Layout}.xml";
            foreach (string says in Faults(hotel, workshop.Stage.Pictures)) yield return new(file, 1, says);
            foreach (var thing in workshop.Stage.Layouts.Check(hotel.Layout).Names)
                if (thing.Kind == "item" && thing.Name != "" && hotel.Config.GetFoodInforByNameCode(thing.Name) == null)
                    yield return new(thing.File, thing.Line, $"The hotel has no '{thing.Name}' in listFoodInfor.");
            if (texts == null || hotel.Upgrades.auto_upgrade == 1) continue;
            string sheet = hotel.Folder + "/UpgradeConfig.json";
            foreach (var item in hotel.Upgrades.data.Where(static row => !row.IsHidden).DistinctBy(static row => row.id))
                foreach (string term in TermsOf(hotel, item).Where(term => !texts.ContainsKey(term)))
                    yield return new(sheet, workshop.LineOf(sheet, $"data[?(@.id == {item.id})]"), $"There is no text '{term}'.");
        }
    }

    /// <summary>An item's name and what it is good for.</summary>
    static string[] TermsOf(HotelSheet hotel, UpgradeData item) =>
        Array.ConvertAll(["upgr", "upgr_des"], word => $"Upgrade/{hotel.Upgrades.prefix_multi}{word}_{hotel.Number}_{item.id}");

    internal static IEnumerable<string> Faults(HotelSheet hotel, Pictures pictures) =>
        [.. new WayRules(hotel).Broken().Concat(new ItemRules(hotel, pictures).Broken()).Concat(new StepRules(hotel).Broken()).Distinct()];
}
