namespace Lobbyhop.Pack.Checks;

sealed class FashionRules : TableRules
{
    protected override void Check()
    {
        var fashion = Tables.tableFashion;
        Require("table_fashion", fashion.list_waiter.Any(f => f.id == 1) && fashion.list_receptionist.Any(f => f.id == 2),
            "Waiter 1 and receptionist 2 are what everybody has.");
        var outfits = fashion.list_waiter.Concat(fashion.list_receptionist).ToList();
        Sells("table_fashion", outfits.Select(f => f.product_id).Where(id => id != ""));
        Shows("table_fashion", outfits.Select(f => f.img_avatar));
    }
}
