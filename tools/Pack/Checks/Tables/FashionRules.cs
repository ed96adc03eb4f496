/*
 * Checks the outfits of the waiter and the receptionist. Check first looks for the outfits that
 * players start with or get in the tutorial, then passes the rows of both lists to Fault, and last
 * compares ids, products and pictures. Fault returns the first thing wrong with an outfit, or
 * null, and asks CanWear only about a layout that exists and has no problems.
 */
using GamePlay;
using Lobbyhop.Host;

namespace Lobbyhop.Pack.Checks;

sealed class FashionRules : TableRules
{
    const string Table = "table_fashion", Waiter = "list_waiter", Receptionist = "list_receptionist";

    protected override void Check()
    {
        var fashion = Tables.tableFashion;
        Require(Table, fashion.list_waiter.Exists(f => f.id == 1), "Outfit 1 is missing, which everybody has.", Waiter);
        Require(Table, fashion.list_receptionist.Exists(f => f.id == 2), "Outfit 2 is missing, which everybody has.", Receptionist);
        // The pattern needs a second row to match, so a list with a single outfit fails here too.
        Require(Table, fashion.list_waiter is [_, { price_gem: 0, number_card: 0, product_id: "" }, ..],
            "The waiter's second outfit has a price, but the tutorial puts it on for free.", Waiter + "[1]");
        Each(Table, Waiter, fashion.list_waiter, f => Fault(f, 1));
        // The waiter's list is searched as well, because AllDiffer below sees only one list at a
        // time.
        Each(Table, Receptionist, fashion.list_receptionist, f => Fault(f, 2)
            ?? (fashion.list_waiter.Exists(other => other.id == f.id) ? $"Outfit {f.id} is also one of the waiter's." : null));
        AllDiffer(Table, Waiter, fashion.list_waiter, f => f.id);
        AllDiffer(Table, Receptionist, fashion.list_receptionist, f => f.id);
        var outfits = fashion.GetAll().ToList();
        Sells(Table, outfits.Select(f => f.product_id).Where(id => id != ""));
        Shows(Table, outfits.Select(f => f.img_avatar));
    }

    string? Fault(FashionData outfit, int wearer)
    {
        if (outfit.char_type != wearer) return $"The char_type of outfit {outfit.id} is not {wearer}.";
        if (outfit.unlock_hotel_id > 0 && NoLevel(outfit.unlock_hotel_id, outfit.unlock_hotel_level) is { } fault)
            return $"Outfit {outfit.id} can never be had: {fault}.";
        // This stands before the comparison of prices, which would otherwise report the same
        // outfit with a less helpful text.
        if (outfit.number_card > 0 && outfit.price_gem == 0)
            return $"Outfit {outfit.id} has no price_gem, so its price in cards is never shown.";
        // A part of a gem counts as a whole one: a quotient of 2.5 makes 3, and price_gem must be
        // exactly that.
        int throughCards = (int)MathF.Ceiling(outfit.number_card / Tables.tableGlobal.exchange_gem_to_fashioncard);
        if (throughCards != outfit.price_gem)
            return $"Outfit {outfit.id} costs {outfit.price_gem} gems, but {throughCards} if they buy its cards.";
        if (!Workshop.Stage.Wardrobe.Has(outfit.prefab_name)) return $"There is no person '{outfit.prefab_name}'.";
        string layout = "People/" + outfit.gameplay_prefab;
        if (!Workshop.Stage.Layouts.Has(layout)) return $"There is no layout {layout}.xml.";
        // What is wrong with a layout that cannot be made, its own check tells.
        return Workshop.Stage.Layouts.Check(layout).Problems.Count == 0 && !CanWear(outfit, Workshop.Stage.Layouts.Make(layout))
            ? $"{layout}.xml is not one of outfit {outfit.id}'s wearer." : NoText(outfit.NameTerm);
    }

    /// <summary>
    /// The wearer is known by the controller that the layout's person carries, so a receptionist's
    /// layout fails for a waiter's outfit.
    /// </summary>
    static bool CanWear(FashionData outfit, Node person) =>
        outfit.IsForWaiter ? person.Get<PlayerController>() != null : person.Get<ReceptionistController>() != null;
}
