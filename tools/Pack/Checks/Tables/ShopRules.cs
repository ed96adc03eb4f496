namespace Lobbyhop.Pack.Checks;

sealed class ShopRules : TableRules
{
    protected override void Check()
    {
        var gems = Tables.tableIAPItem.configs;
        Require("table_iap_item", gems.Count >= 6 && gems.Count % 2 == 0, "The shop shows packs in pairs and needs six.");
        Sells("table_iap_item", gems.Select(p => p.productId));
        Shows("table_iap_item", gems.Select(p => p.image));

        var bundles = Tables.tableBundleItem.configs;
        Sells("table_bundle", bundles.Select(b => b.productId));
        Shows("table_bundle", bundles.Select(b => b.image));
        Says("table_bundle", bundles.Select(b => "Shop/bundle_" + b.id));

        Require("table_iap_small", Tables.tableIAPSmall.configs.FirstOrDefault()?.type == -1, "The first band has type -1.");
    }
}
