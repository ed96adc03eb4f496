namespace Lobbyhop.Pack.Checks;

sealed class ShopRules : TableRules
{
    protected override void Check()
    {
        var gems = Tables.tableIAPItem.configs;
        Require("table_iap_item", gems.Count >= 6 && gems.Count % 2 == 0, "The shop shows packs in pairs and needs six.");
        Sells("table_iap_item", gems.Select(p => p.productId));
        Shows("table_iap_item", gems.Select(p => p.image));
        Require("table_iap_item", gems.All(p => p.rewards.Count > 0), "Every pack has a reward.");
        var rates = gems.Where(p => p is { item_type: not 1, rewards.Count: > 0 })
            .OrderBy(p => p.price).Select(p => p.rewards[0].number / p.price);
        Require("table_iap_item", rates.SequenceEqual(rates.Order()), "A larger pack is never the worse deal.");

        var bundles = Tables.tableBundleItem.configs;
        Sells("table_bundle", bundles.Select(b => b.productId));
        Shows("table_bundle", bundles.Select(b => b.image).Concat(bundles.Select(b => "bundle_bg_" + b.sprite_bg)));
        Says("table_bundle", bundles.Select(b => "Shop/bundle_" + b.id));

        Require("table_iap_small", Tables.tableIAPSmall.configs.FirstOrDefault()?.type == -1, "The first band has type -1.");
        var offered = Tables.tableIAPSmall.configs.SelectMany(band => new[] { band.show_pack1, band.show_pack2 });
        Require("table_iap_small", offered.All(id => gems.Exists(p => p.id == id)), "A band offers packs of table_iap_item.json.");
    }
}
