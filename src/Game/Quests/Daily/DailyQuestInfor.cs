/*
 * Plays a chain of short displays, fed by the queue that DailyQuestManager fills as quests
 * advance. CheckShowInfor starts the chain, and ShowNextProcess takes one quest, animates it and
 * schedules itself again. The chain ends, and the bubble hides, when the queue is empty.
 */
using Lobbyhop.Host.Drawing;

/// <summary>The bubble over the map's button that shows, one after another, the daily quests that have advanced.</summary>
public sealed class DailyQuestInfor : Component
{
    const float ShownSeconds = 2, BounceStep = .2f, FillSeconds = .6f, TickSeconds = .3f;

    public Label txtContent = null!;
    public Image imgProcess = null!, iconType = null!, imgDone = null!;

    public void CheckShowInfor()
    {
        // An active node means that a chain is running; it will reach newly queued quests by
        // itself, and a second one would cut displays short.
        if (!Node.Active) ShowNextProcess();
    }

    void ShowNextProcess()
    {
        var quest = DailyQuestManager.TakeAdvancedQuest();
        Node.Active = quest != null;
        if (quest == null) return;

        DailyQuestItem.Describe(quest, txtContent, iconType);
        Node.Scale = new(.5f);
        Node.Sequence().Append(Node.ScaleTo(1.05f, BounceStep)).Append(Node.ScaleTo(.98f, BounceStep)).Append(Node.ScaleTo(1, BounceStep));
        imgProcess.Fill = 0;
        imgDone.Fill = 0;
        // May exceed 1, as scores are not capped at the goal: 110 of 100 gives 1.1.
        float part = (float)DailyQuestManager.GetScore(quest) / quest.goal;
        Node.Count(0f, part, FillSeconds, filled => imgProcess.Fill = filled);
        // The tick waits for the bar, so it ends after .6 + .3 = .9 of the 2 seconds.
        if (part >= 1) Node.Count(0f, 1f, TickSeconds, filled => imgDone.Fill = filled).Delayed(FillSeconds);
        Node.After(ShownSeconds, ShowNextProcess);
    }
}
