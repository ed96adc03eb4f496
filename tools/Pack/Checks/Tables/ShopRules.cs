/*
 * Checks the gem and ruby packs, the bundles and the bands of small packs. Beyond ids, pictures
 * and texts it compares offers with each other, so that a dearer gem pack is no worse a deal and
 * no pack is beaten by another offer at the same price or less. In these comparisons an item_type
 * of 1 marks a ruby pack.
 */
namespace Lobbyhop.Pack.Checks;

sealed class ShopRules : TableRules
{
    protected override void Check()
    {
        var gems = Tables.tableIAPItem.configs;
        Require("table_iap_item", gems.Count >= 6 && gems.Count % 2 == 0,
            $"There are {gems.Count} packs, but the shop shows them in pairs and needs six.");
        AllDiffer("table_iap_item", "", gems, p => p.id);
        Sells("table_iap_item", gems.Select(p => p.productId));
        Shows("table_iap_item", gems.SelectMany(p => new[] { p.image, p.image_small }).Where(name => name != ""));
        Each("table_iap_item", "", gems, p => p.rewards.Count > 0 ? null : $"Pack {p.id} has no reward.");
        float best = 0;
        // Ruby packs are left out, and so are packs without rewards, whose first reward is read
        // below.
        foreach (var pack in gems.Where(p => p is { item_type: not 1, rewards.Count: > 0 }).OrderBy(p => p.price))
        {
            float rate = pack.rewards[0].number / pack.price;
            Require("table_iap_item", rate >= best, $"Pack {pack.id} is a worse deal than a smaller one.", pack.productId);
            // Set even after a fault, so each pack is measured against the next cheaper one: rates
            // of 100, 90, 95 give one fault, at the 90.
            best = rate;
        }
        int rubiesPerGem = Tables.tableShopMiniGame.convert_ratio;
        // At a ratio of 10, a gem pack with 50 gems brings 500 rubies, so a ruby pack with 400 for
        // the same price or more is a fault.
        Each("table_iap_item", "", gems, p => p.item_type == 1 && gems.Find(other => other.item_type != 1 && other.price <= p.price
            && Sum(RewardType.Gem, other.rewards) * rubiesPerGem > Sum(RewardType.RUBY, p.rewards)) is { } better
            ? $"Nobody should buy pack {p.id}: the gems of pack {better.id} bring more rubies for the same money." : null);

        var bundles = Tables.tableBundleItem.configs;
        AllDiffer("table_bundle", "", bundles, b => b.id);
        Sells("table_bundle", bundles.Select(b => b.productId));
        Shows("table_bundle", bundles.Select(b => b.image));
        Each("table_bundle", "", bundles, b => NoPicture("bundle_bg_" + b.sprite_bg));
        Each("table_bundle", "", bundles, b => NoText("Shop/bundle_" + b.id));
        // Equal gems are enough for a fault, because the bundle costs no more than the pack.
        Each("table_bundle", "", bundles, b => gems.Find(p => p.item_type != 1 && p.price >= b.price
            && Sum(RewardType.Gem, p.rewards) <= Sum(RewardType.Gem, b.rewards)) is { } pack
            ? $"Nobody should buy pack {pack.id}: bundle {b.id} holds all its gems and more for the same money." : null);

        var bands = Tables.tableIAPSmall.configs;
        Require("table_iap_small", bands.FirstOrDefault()?.type == -1, "The type of the first band is not -1.", "[0]");
        // The default of -1 means that both packs exist. Otherwise the first unknown id comes out,
        // so a band with two unknown packs names just one.
        Each("table_iap_small", "", bands, band =>
            new[] { band.show_pack1, band.show_pack2 }.FirstOrDefault(id => !gems.Exists(p => p.id == id), -1) is >= 0 and var unknown
                ? $"There is no pack {unknown} in table_iap_item.json." : null);
    }

    /// <summary>
    /// Gives 0 when no reward has the type, and adds up several rewards of the same type.
    /// </summary>
    static int Sum(RewardType type, IEnumerable<GameRewardItem> rewards) => rewards.Where(r => r.type == type).Sum(r => r.number);
}
