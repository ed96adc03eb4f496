namespace Lobbyhop.Pack.Checks;

sealed class QuestRules : TableRules
{
    protected override void Check()
    {
        Require("table_daily_quest", CountTo(8, Tables.tableDailyQuest.taskDatas.Select(q => q.id)), "The quests are 1 to 8.");
        Require("table_achievement", Tables.tableAchievement.configs.All(a => a.goals.Count == a.rewards.Count),
            "Every step has a goal and a reward.");

        var chapters = Tables.tableChapter.configs;
        Require("table_chapter", chapters.Select(c => c.chapter_id).SequenceEqual(Enumerable.Range(1, chapters.Count)),
            "The chapters are 1, 2, 3 ... in this order.");
        var quests = chapters.SelectMany(c => c.list_quest.Select(q => (Chapter: c.chapter_id, Quest: q))).ToList();
        Require("table_chapter", quests.DistinctBy(q => q.Quest.quest_id).Count() == quests.Count, "Two quests have one id.");
        Require("table_chapter", quests.All(q => q.Quest.chapter_id == q.Chapter && q.Quest.reward_quest.Count > 0),
            "A quest names its chapter and has a reward.");
    }
}
