/*
 * Holds the loaded tables against rules that their types cannot express. Broken first goes through
 * Rules, where a condition stands beside the sentence to show if it fails, then through lists of
 * the products, pictures and texts that the tables name, looking these up in table_iap, the
 * pictures and the known terms. Results come lazily as pairs of table name and message, so nothing
 * is tested until a caller enumerates them. The tables must be loaded beforehand, and a new table
 * that names a product, picture or text is covered only once it is added to Sold, Shown or Named.
 */
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Pack.Checks;

/// <summary>What the game relies on and no type can say.</summary>
static class TableRules
{
    public static IEnumerable<(string File, string Says)> Broken(TableManager t, Pictures pictures, IReadOnlySet<string> terms)
    {
        // The hotel numbers are kept in table order, because the first rule depends on that order;
        // later rules run through the same list for other tables.
        var hotels = t.tableMap.datas.Select(h => h.hotel_id).ToList();
        var products = t.tableIAP.configs.Select(p => p.id).ToHashSet();

        foreach (var (file, holds, says) in Rules(t, hotels))
            if (!holds) yield return (file, says);
        foreach (var (file, product) in Sold(t))
            if (!products.Contains(product)) yield return (file, $"'{product}' is sold, but it is not in table_iap.json.");
        foreach (var (file, picture) in Shown(t))
            if (!pictures.Has(picture)) yield return (file, $"There is no picture '{picture}'.");
        foreach (var (file, term) in Named(t))
            if (!terms.Contains(term)) yield return (file, $"There is no text '{term}'.");
    }

    static IEnumerable<(string File, bool Holds, string Says)> Rules(TableManager t, List<int> hotels)
    {
        // FirstOrDefault gives 0 for an empty table, so having no hotels fails as well. Hotels 1,
        // 2, 2 fail by the count: two distinct numbers out of three.
        yield return ("table_map", hotels.FirstOrDefault() == 1 && hotels.Distinct().Count() == hotels.Count, "Hotel 1 comes first, and each hotel once.");
        yield return ("table_global", t.tableGlobal.rewardLoginSocial?.Count > 0, "rewardLoginSocial needs a reward.");
        // Sorting first leaves the row order free, but a kind that is missing or doubled breaks
        // the match: 0, 1, 2, 2, 4 fails.
        yield return ("table_booster", t.tableBooster.datas.Select(b => b.type).Order().SequenceEqual([0, 1, 2, 3, 4]), "There are five kinds of boosters, 0 to 4.");
        // The pattern also fails for a null list. Six or eight packs pass, seven do not.
        yield return ("table_iap_item", t.tableIAPItem.configs is { Count: >= 6 } packs && packs.Count % 2 == 0, "The shop shows packs in pairs and needs six.");
        yield return ("table_iap_small", t.tableIAPSmall.configs.FirstOrDefault()?.type == -1, "The first band has type -1.");
        // There is no sorting here, so the rows themselves must stand in the order 1 to 7.
        yield return ("table_dailybonus", t.tableDailyBonus.configs.Select(d => d.id).SequenceEqual(Enumerable.Range(1, 7)), "The days are 1 to 7.");
        // The count is tested first, so the last slice is read only when there are eight.
        yield return ("table_spin_wheel", t.tableSpin.spinData.Count == 8 && t.tableSpin.spinData[^1].percentTo >= 99, "The wheel has eight slices, and the last ends at 99.");
        yield return ("table_spin_wheel", t.tableSpin.price.Count > 0, "The first spin needs a price, and be it 0.");
        // Each of these reasons needs an offer with at least one reward; one offer may answer
        // several reasons.
        yield return ("table_second_chance", new[] { 2, 3, 4, 5, 6, 7, 8, 11 }.All(Answered), "Some reason of losing has no offer.");
        yield return ("table_star_gift", t.tableStarGift.data.Values.All(g => g.Count > 0), "A hotel without boxes is left out.");
        yield return ("table_replay", t.tableReplay.datas.Count == 2, "There is one row for hotel 1 and one for the others.");
        yield return ("table_user_avatar", t.tableUserAvatar.data.Count >= 3, "Players need pictures to choose from.");
        yield return ("table_fashion", t.tableFashion.list_waiter.Any(f => f.id == 1) && t.tableFashion.list_receptionist.Any(f => f.id == 2), "Waiter 1 and receptionist 2 are what everybody has.");
        yield return ("table_daily_quest", t.tableDailyQuest.taskDatas.Select(q => q.id).Order().SequenceEqual(Enumerable.Range(1, 8)), "The quests are 1 to 8.");
        yield return ("table_achievement", t.tableAchievement.configs.All(a => a.goals.Count == a.rewards.Count), "Every step has a goal and a reward.");
        yield return ("table_chapter", t.tableChapter.configs.Select(c => c.chapter_id).SequenceEqual(Enumerable.Range(1, t.tableChapter.configs.Count)), "The chapters are 1, 2, 3 ... in this order.");
        // Quests are paired with the chapter they are listed under, so the next two rules can
        // compare ids across chapters and hold a quest's own chapter_id against its real place.
        var quests = t.tableChapter.configs.SelectMany(c => c.list_quest.Select(q => (Chapter: c.chapter_id, Quest: q))).ToList();
        yield return ("table_chapter", quests.DistinctBy(q => q.Quest.quest_id).Count() == quests.Count, "Two quests have one id.");
        yield return ("table_chapter", quests.All(q => q.Quest.chapter_id == q.Chapter && q.Quest.reward_quest.Count > 0), "A quest names its chapter and has a reward.");
        yield return ("table_piggy_bank", t.tablePiggyBank.datas.FirstOrDefault()?.id == 0 && t.tablePiggyBank.datas.All(p => p.max_amount > 0), "The first bank is 0, and each holds something.");
        yield return ("table_watch_ads", t.tableWatchAds.data.Count > 0 && t.tableWatchAds.data.All(s => s.reward.Count > 0), "Every step of the ladder has a reward.");
        yield return ("table_bubble_ads", t.tableBubbleAds.rewards.Count > 0, "A bubble holds something.");
        yield return ("table_bundle_gameplay", hotels.All(h => t.tableBundleGamePlay.configs.Any(p => p.hotel_id == h)), "Every hotel has a package.");
        yield return ("table_starterpack_config", t.tableStarterPackConfig.unlock_config.All(u => HasStarterPacks(u.hotel)), "A hotel that takes part has a row in all three tables.");
        // The keys must be exactly 1 to maxLevel, in whatever order they stand: a gap fails, and
        // so does a slot beyond the end.
        yield return ("table_world_tour", t.tableWorldTour.reward_data.Keys.Order().SequenceEqual(Enumerable.Range(1, t.tableWorldTour.maxLevel)), "Every slot of the track has its rewards.");
        // With a maxLevel of 30, a hotel that has only 29 levels in its list fails, even if the
        // others have more.
        yield return ("table_world_tour", hotels.All(h => t.tableWorldTour.dicLevelData.TryGetValue("hotel" + h, out var levels) && levels.Count >= t.tableWorldTour.maxLevel), "A track can be drawn from each hotel alone.");
        // The expected numbers come from the count, so stages 1, 2, 4 are held against 1, 2, 3 and
        // fail.
        yield return ("table_event_tulip", t.tableEventTulip.stage_data.Keys.Order().SequenceEqual(Enumerable.Range(1, t.tableEventTulip.stage_data.Count)), "The stages are 1, 2, 3 ...");
        yield return ("table_tulip_pack", t.tableTulipPack.configs.Count > 0, "There is something to buy.");
        yield return ("table_endless", Enumerable.Range(1, 5).All(n => t.tableEndless.reward_me.ContainsKey("type_" + n)), "There are goals for all five ways of counting.");
        // The number of tiles must match numTile exactly, while the pumpkins may exceed what is
        // required.
        yield return ("table_halloween", t.tableHalloween.halloweenConfig.stages.All(s => s.tileReward.Count == s.numTile && Pumpkins(s) >= s.pumpkinRequired), "A board has all its tiles, and enough pumpkins.");
        yield return ("table_halloween", t.tableHalloween.halloweenConfig.iapPacks.Count == 2, "The candy shop sells two packs.");
        yield return ("table_shop_mini_game", t.tableShopMiniGame.convert_ratio > 0, "A gem is worth some rubies.");

        bool Answered(int reason) => t.tableSecondChance.datas.dataPacks.Any(p => p.reasonLoses.Contains(reason) && p.rewardDatas.Count > 0);
        // A hotel needs a row in each of the three tables; finding it in two is not enough.
        bool HasStarterPacks(int hotel) => new[] { t.tableStarterPack.configs, t.tableStarterPackSuper.configs, t.tableStarterPackMega.configs }
            .All(rows => rows.Any(r => r.hotelId == hotel));
        // Adds up the amounts, not the tiles: one reward of 2 pumpkins and one of 3 make 5.
        static int Pumpkins(EventHalloween.StageData stage) => stage.tileReward.SelectMany(r => r.reward).Where(r => r.type == RewardType.Pumpkin).Sum(r => r.number);
    }

    /// <summary>
    /// A fault is reported under the name given here, so it has to be the table the id was read
    /// from. Outfits with an empty product_id are left out and need no product.
    /// </summary>
    static IEnumerable<(string File, string Product)> Sold(TableManager t) =>
    [
        .. t.tableBundleItem.configs.Select(p => ("table_bundle", p.productId)),
        .. t.tableIAPItem.configs.Select(p => ("table_iap_item", p.productId)),
        .. t.tableStarterPack.configs.Select(p => ("table_starterpack_welcome", p.productId)),
        .. t.tableStarterPackSuper.configs.Select(p => ("table_starterpack_super", p.productId)),
        .. t.tableStarterPackMega.configs.Select(p => ("table_starterpack_mega", p.productId)),
        .. t.tablePiggyBank.datas.Select(p => ("table_piggy_bank", p.product_id)),
        .. t.tableTulipPack.configs.Select(p => ("table_tulip_pack", p.product_id)),
        .. t.tableHalloween.halloweenConfig.iapPacks.Select(p => ("table_halloween", p.productId)),
        ("table_beginner_pack", t.tableBeginnerPack.product_id),
        ("table_vip_pack", t.tableVipPack.vipPack1.product_id),
        ("table_vip_pack", t.tableVipPack.vipPack2.product_id),
        ("table_easter_day", t.tableEasterDay.product_id),
        ("table_world_tour", t.tableWorldTour.productId),
        .. Outfits(t).Where(f => f.product_id != "").Select(f => ("table_fashion", f.product_id)),
    ];

    static IEnumerable<(string File, string Picture)> Shown(TableManager t) =>
    [
        .. t.tableBooster.datas.SelectMany(b => new[] { ("table_booster", b.img), ("table_booster", b.img_quantity) }),
        .. t.tableBundleItem.configs.Select(p => ("table_bundle", p.image)),
        .. t.tableIAPItem.configs.Select(p => ("table_iap_item", p.image)),
        .. t.tableDailyBonus.configs.Select(d => ("table_dailybonus", d.icon)),
        .. t.tableUserAvatar.data.Select(a => ("table_user_avatar", a.img)),
        .. t.tableMiniGameBooster.datas.Select(b => ("table_minigame_booster", b.img)),
        .. t.tableChat.sticker_data.SelectMany(c => c.items.Select(s => s.resource).Append(c.icon)).Select(s => ("table_chat", s)),
        .. Outfits(t).Select(f => ("table_fashion", f.img_avatar)),
    ];

    /// <summary>
    /// Some terms are not stored but built: hotel 3 needs the text hotel3, and bundle 2 needs
    /// Shop/bundle_2. Tutorial steps count only when show_bubble is 1, so the key of another step
    /// may lack a text.
    /// </summary>
    static IEnumerable<(string File, string Term)> Named(TableManager t) =>
    [
        .. t.tableMap.datas.Select(h => ("table_map", "hotel" + h.hotel_id)),
        .. t.tableLanguage.configs.Select(l => ("table_language", l.display)),
        .. t.tableBooster.datas.SelectMany(b => new[] { ("table_booster", b.name), ("table_booster", b.des) }),
        .. t.tableBundleItem.configs.Select(b => ("table_bundle", "Shop/bundle_" + b.id)),
        .. t.tableSecondChance.datas.dataPacks.SelectMany(p => p.rewardDatas).Select(o => ("table_second_chance", o.contentReward)),
        .. t.tableTutorialMap.configs.SelectMany(c => c.steps).Where(s => s.show_bubble == 1).Select(s => ("table_tutorial_map", "Tutorial/" + s.key_multi)),
        .. t.tableChat.example_msg.Select(m => ("table_chat", m.msg)),
        .. t.tableMiniGameBooster.datas.SelectMany(b => new[] { ("table_minigame_booster", b.name), ("table_minigame_booster", b.des) }),
        .. t.tableShopMiniGame.shop_data.Select(r => ("table_shop_mini_game", r.key_name)),
    ];

    /// <summary>
    /// Sold and Shown both draw on this, so that waiters and receptionists are covered alike.
    /// </summary>
    static IEnumerable<FashionData> Outfits(TableManager t) => t.tableFashion.list_waiter.Concat(t.tableFashion.list_receptionist);
}
