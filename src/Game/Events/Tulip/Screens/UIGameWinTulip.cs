using GamePlay;

namespace EventTulip;

/// <summary>A tulip level pays no coins, but its guests count for quests.</summary>
public sealed class UIGameWinTulip : TulipResultPopup
{
    protected override void InitEvents()
    {
        base.InitEvents();
        path.Show(static (cell, index, stage) => cell.InitData(index, stage));
        var count = GamePlayManager.dataCount;
        AchievementManager.CountAddSmileCus(count.smiles);
        DailyQuestManager.AddScoreLike(count.likes);
        DailyQuestManager.AddScoreCheckOut(count.num_cus_checkout);
    }
}
