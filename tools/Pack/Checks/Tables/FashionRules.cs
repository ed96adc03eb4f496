namespace Lobbyhop.Pack.Checks;

sealed class FashionRules : TableRules
{
    const string Table = "table_fashion";

    protected override void Check()
    {
        var fashion = Tables.tableFashion;
        var outfits = fashion.GetAll().ToList();
        Require(Table, fashion.list_waiter.Any(f => f.id == 1) && fashion.list_receptionist.Any(f => f.id == 2),
            "Waiter 1 and receptionist 2 are what everybody has.");
        Require(Table, fashion.list_waiter.All(f => f.char_type == 1) && fashion.list_receptionist.All(f => f.char_type == 2),
            "char_type is 1 for the waiter and 2 for the receptionist.");
        Require(Table, outfits.DistinctBy(f => f.id).Count() == outfits.Count, "No id occurs twice, in either list.");
        Require(Table, fashion.list_waiter is [_, { price_gem: 0, number_card: 0, product_id: "" }, ..],
            "The waiter's second outfit is free: the tutorial puts it on.");
        Require(Table, outfits.All(f => f.number_card / Tables.tableGlobal.exchange_gem_to_fashioncard >= f.price_gem),
            "Converting gems to cards is no cheaper than the gem price.");
        Require(Table, outfits.All(f => f.number_card == 0 || f.price_gem > 0), "Without a gem price the card price is never shown.");
        Require(Table, outfits.All(f => HasLook(f.prefab_name) && HasLook(f.gameplay_prefab)), "Each look has a layout in People.");
        Sells(Table, outfits.Select(f => f.product_id).Where(id => id != ""));
        Shows(Table, outfits.Select(f => f.img_avatar));
        Says(Table, outfits.Select(f => f.NameTerm));
    }

    bool HasLook(string name) => Workshop.Stage.Layouts.Has("People/" + name);
}
