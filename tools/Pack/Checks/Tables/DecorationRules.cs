using Decorate;
using GamePlay;
using Newtonsoft.Json;

namespace Lobbyhop.Pack.Checks;

/// <summary>The villa's items, gifts and scene fit together, and the levels give enough cards for it.</summary>
sealed class DecorationRules : TableRules
{
    static readonly string itemFile = DecorateDataManager.PathOf(DecorateDataManager.ItemFile);
    static readonly string giftFile = DecorateDataManager.PathOf(DecorateDataManager.RewardFile);

    readonly DecorateDataManager area = new();

    protected override void Check()
    {
        try
        {
            area.Read(Workshop.Content.ReadText);
        }
        catch (Exception e) when (e is JsonException or InvalidDataException)
        {
            Require(itemFile, false, $"This file or its gifts cannot be read: {e.Message}");
            return;
        }
        Require("table_global", Tables.tableGlobal.gemReduceWatchAdsDeco > 0, "A video takes at least one gem off a decoration's price.");
        CheckItems();
        CheckGifts();
        CheckScene();
        CheckCards();
        foreach (var quest in Tables.tableChapter.Quests)
            Require("table_chapter", CanBeDone(quest.config_count),
                $"Quest {quest.quest_id}: the villa has no such item, or not so many.");
    }

    bool CanBeDone(ConfigCount count) => count.count_type switch
    {
        CountType.decorate_buy_item_specific => area.Items.Any(item => item.item_id == count.item_id),
        CountType.decorate_buy_item_any => count.goal <= area.Items.Count(),
        _ => true,
    };

    void CheckItems()
    {
        Require(itemFile, CountTo(area.GetNumStage(), area.dicDecorateInfor.Keys), "The stages are 1, 2, 3 ..., as many as have gifts.");
        Require(itemFile, area.Items.DistinctBy(item => item.item_id).Count() == area.Items.Count(), "Two items have one id.");
        Require(itemFile, area.Items.All(item => item.card_require >= 1), "Every item costs a card or more.");
        Require(itemFile, area.dicDecorateInfor.GetValueOrDefault(1) is [{ item_id: ItemTask.TutorialItem, card_require: 1 }, ..],
            "The tutorial decorates item 1, the first of stage 1, with the one card that a new player has.");
        foreach (var item in area.Items)
        {
            Says(itemFile, ItemTask.TermOf(item));
            Shows(itemFile,
                Enumerable.Range(1, ItemInfor.Variants).Select(variant => Decorate.ResourceManager.PreviewName(item, variant)));
            ShowsLooks(item.img_load);
        }
    }

    void ShowsLooks(string name) =>
        Shows(itemFile, Enumerable.Range(0, ItemInfor.Variants + 1).Select(variant => Decorate.ResourceManager.LookName(name, variant)));

    void CheckGifts()
    {
        int spent = 0;
        foreach (var (index, row) in area.reward_stage_data.Index())
        {
            List<int> scores = [spent, .. row.gift_item_data.Select(gift => gift.score_require)];
            spent += area.dicDecorateInfor.GetValueOrDefault(index + 1)?.Sum(item => item.card_require) ?? 0;
            Require(giftFile, row.stage_id == index + 1, "The stages are 1, 2, 3 ... in this order.");
            Require(giftFile, scores.Count > 1 && scores[^1] == spent && scores.SequenceEqual(scores.Distinct().Order()),
                $"The gifts of stage {index + 1} rise from above {scores[0]} to {spent}, the cards spent by its end.");
        }
    }

    void CheckScene()
    {
        if (Workshop.Stage.Layouts.Check(DecorateController.AreaLayout).Problems.Count > 0) return;
        var scene = Workshop.Stage.Layouts.Make(DecorateController.AreaLayout);
        var touched = scene.GetAllBelow<Decorate.TouchArea>().Select(touch => touch.resourceFile.id);
        var listed = area.Items.Select(item => item.item_id);
        Require($"layouts/{DecorateController.AreaLayout}.xml", touched.Order().SequenceEqual(listed.Order()),
            $"It has one touch area for each item of {DecorateDataManager.ItemFile}.");
        foreach (var item in scene.GetAllBelow<Decorate.ResourceFile>().Where(item => item.imgNameOverride != ""))
            ShowsLooks(item.imgNameOverride);
    }

    void CheckCards()
    {
        int cost = area.Items.Sum(item => item.card_require);
        int given = 1 + Hotels.Sum(CardsOf);
        Require(itemFile, cost <= given, $"The items cost {cost} cards, and the first card and all levels together are only {given}.");
    }

    int CardsOf(int hotel)
    {
        try
        {
            string levels = Workshop.Content.ReadText($"hotels/hotel{hotel}/DataFile.json") ?? "{}";
            return JsonUtils.DeserializeObject<Dictionary<int, LevelData>>(levels)!.Values.Sum(level => level.card_deco);
        }
        catch (JsonException)
        {
            // The check of the levels says where.
            return 0;
        }
    }
}
