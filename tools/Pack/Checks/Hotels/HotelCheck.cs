using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Pack.Checks.Hotels;

/// <summary>Guests find their way through every hotel, and staff to everything in it.</summary>
public sealed class HotelCheck : ICheck
{
    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        foreach (var hotel in HotelSheet.All(workshop))
        {
            string file = $"layouts/{hotel.Layout}.xml";
            foreach (string says in Faults(hotel, workshop.Stage.Pictures)) yield return new(file, 1, says);
            foreach (var thing in workshop.Stage.Layouts.Check(hotel.Layout).Names)
                if (thing.Kind == "item" && thing.Name != "" && hotel.Config.GetFoodInforByNameCode(thing.Name) == null)
                    yield return new(thing.File, thing.Line, $"The hotel has no '{thing.Name}' in listFoodInfor.");
        }
    }

    internal static IEnumerable<string> Faults(HotelSheet hotel, Pictures pictures) =>
        [.. new WayRules(hotel).Broken().Concat(new ItemRules(hotel, pictures).Broken()).Concat(new StepRules(hotel).Broken()).Distinct()];
}
