/*
 * Checks that the villa's items, gifts, scene and quests agree, and that the hotels' levels give
 * enough cards to pay for the items. Check reads both data files by type and then fills area,
 * which the other checks work from, so it has to be filled before they run. Items and gifts are
 * matched stage by stage, the scene is built from its layout and compared by item id, and the
 * cards are summed over the level files.
 */
using Decorate;
using GamePlay;

namespace Lobbyhop.Pack.Checks;

/// <summary>The villa's items, gifts and scene fit together, and the levels give enough cards for it.</summary>
sealed class DecorationRules : TableRules
{
    static readonly string itemFile = DecorateDataManager.PathOf(DecorateDataManager.ItemFile);
    static readonly string giftFile = DecorateDataManager.PathOf(DecorateDataManager.RewardFile);

    readonly DecorateDataManager area = new();

    protected override void Check()
    {
        // The result is dropped: this only reads the file by type, while area.Read below fetches
        // the texts itself.
        Workshop.Read<Dictionary<int, List<ItemInfor>>>(itemFile);
        Workshop.Read<List<StageRewardItem>>(giftFile);
        area.Read(Workshop.Content.ReadText);
        Require("table_global", Tables.tableGlobal.gemReduceWatchAdsDeco > 0, "A video takes nothing off a decoration's price.",
            "gemReduceWatchAdsDeco");
        CheckItems();
        CheckGifts();
        CheckScene();
        CheckCards();
        foreach (var (index, chapter) in Tables.tableChapter.configs.Index())
            Each("table_chapter", $"[{index}].list_quest", chapter.list_quest, quest => CanBeDone(quest.config_count)
                ? null : $"Quest {quest.quest_id}: the villa has no such item, or not so many.");
    }

    /// <summary>
    /// A quest for one item needs that item in the villa; a quest for any items needs a goal no
    /// higher than their number, so 5 out of 4 fails. Other kinds of quest pass.
    /// </summary>
    bool CanBeDone(ConfigCount count) => count.count_type switch
    {
        CountType.decorate_buy_item_specific => area.Items.Any(item => item.item_id == count.item_id),
        CountType.decorate_buy_item_any => count.goal <= area.Items.Count(),
        _ => true,
    };

    void CheckItems()
    {
        var stages = Enumerable.Range(1, area.GetNumStage()).ToList();
        foreach (int stage in stages.Except(area.dicDecorateInfor.Keys))
            Require(itemFile, false, $"Stage {stage} has gifts, but no items.");
        foreach (int stage in area.dicDecorateInfor.Keys.Except(stages))
            Require(itemFile, false, $"Stage {stage} has no gifts in {DecorateDataManager.RewardFile}.", $"{stage}");
        // The pattern looks at the first item only and accepts whatever follows. Without a stage 1
        // the value is null, which does not match, so that fails too.
        Require(itemFile, area.dicDecorateInfor.GetValueOrDefault(1) is [{ item_id: ItemTask.TutorialItem, card_require: 1 }, ..],
            "The tutorial decorates item 1 with the one card that a new player has, so it comes first and costs 1.", "1");
        var ids = new HashSet<int>();
        // An item shows only its first fault, in the order id, cost, text, pictures. The ids are
        // shared by the stages, so one may not return in a later stage either.
        foreach (var (stage, items) in area.dicDecorateInfor)
            Each(itemFile, $"{stage}", items, item =>
                !ids.Add(item.item_id) ? $"There are two items {item.item_id}."
                : item.card_require < 1 ? $"Item {item.item_id} costs no card."
                : NoText(ItemTask.TermOf(item)) ?? PicturesOf(item).Select(NoPicture).FirstOrDefault(fault => fault != null));
    }

    static IEnumerable<string> PicturesOf(ItemInfor item) =>
        Enumerable.Range(1, ItemInfor.Variants).Select(variant => Decorate.ResourceManager.PreviewName(item, variant))
            .Concat(LooksOf(item.img_load));

    /// <summary>
    /// Starts at 0 where the previews start at 1, so a name has one look more than there are
    /// variants.
    /// </summary>
    static IEnumerable<string> LooksOf(string name) =>
        Enumerable.Range(0, ItemInfor.Variants + 1).Select(variant => Decorate.ResourceManager.LookName(name, variant));

    void CheckGifts()
    {
        int spent = 0;
        foreach (var (index, row) in area.reward_stage_data.Index())
        {
            // The list opens with the cards spent before this stage, so it must be made before
            // spent grows. If stage 1 costs 10, its gifts may stand at 4 and 10; stage 2 costing 8
            // then starts from 10 and must end at 18. A gift at the starting sum counts as a
            // repeat and fails.
            List<int> scores = [spent, .. row.gift_item_data.Select(gift => gift.score_require)];
            spent += area.dicDecorateInfor.GetValueOrDefault(index + 1)?.Sum(item => item.card_require) ?? 0;
            Require(giftFile, row.stage_id == index + 1, $"Stage {row.stage_id} stands in the place of stage {index + 1}.", $"[{index}]");
            Require(giftFile, scores.Count > 1 && scores[^1] == spent && scores.SequenceEqual(scores.Distinct().Order()),
                $"The gifts of stage {index + 1} do not rise from above {scores[0]} to {spent}, the cards spent by its end.", $"[{index}]");
        }
    }

    void CheckScene()
    {
        if (Workshop.Stage.Layouts.Check(DecorateController.AreaLayout).Problems.Count > 0) return;
        string layout = $"layouts/{DecorateController.AreaLayout}.xml";
        var scene = Workshop.Stage.Layouts.Make(DecorateController.AreaLayout);
        var touched = scene.GetAllBelow<Decorate.TouchArea>().Select(touch => touch.Node.GetAbove<Decorate.ResourceFile>()?.id).ToHashSet();
        foreach (var (stage, items) in area.dicDecorateInfor)
            Each(itemFile, $"{stage}", items, item =>
                touched.Contains(item.item_id) ? null : $"Item {item.item_id} has no touch area in {layout}.");
        var placed = scene.GetAllBelow<Decorate.ResourceFile>().Select(item => item.id);
        foreach (int unknown in placed.Except(area.Items.Select(item => item.item_id)))
            Require(layout, false, $"There is no item {unknown} in {itemFile}.", $"id=\"{unknown}\"");
        foreach (var item in scene.GetAllBelow<Decorate.ResourceFile>().Where(item => item.imgNameOverride != ""))
            Shows(itemFile, LooksOf(item.imgNameOverride));
    }

    void CheckCards()
    {
        int cost = area.Items.Sum(item => item.card_require);
        // The 1 is the card a new player has: items costing 40 pass if the levels give 39.
        int given = 1 + Hotels.Sum(CardsOf);
        Require(itemFile, cost <= given, $"The items cost {cost} cards, and the first card and all levels together are only {given}.");
    }

    int CardsOf(int hotel) =>
        Workshop.Read<Dictionary<int, LevelData>>($"hotels/hotel{hotel}/DataFile.json").Values.Sum(level => level.card_deco);
}
