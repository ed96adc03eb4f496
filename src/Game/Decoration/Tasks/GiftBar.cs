namespace Decorate;

/// <summary>The gifts of the stage that the task list shows: the one being claimed, or the last when all are.</summary>
public sealed class GiftBar
{
    readonly int stage, start;

    public GiftBar()
    {
        var files = DecorateDataManager.Instance;
        stage = Math.Min(Saved.StageReward, files.GetNumStage());
        start = files.GetFinalGiftInStage(stage - 1)?.score_require ?? 0;
        Gifts = files.GetRewardDataByStage(stage).gift_item_data;
    }

    public List<ItemGiftData> Gifts { get; }

    static DataDecorate Saved => DecorateManager.Saved;

    /// <summary>Where a score lies on the bar: 0 at the last stage's final gift, 1 at this one's.</summary>
    public float PlaceOf(int score) => (float)(score - start) / (Gifts[^1].score_require - start);

    public static bool IsReached(ItemGiftData gift) => Saved.Score >= gift.score_require;

    /// <summary>Marks and grants the gifts of this stage that are reached and not yet claimed, without telling the top bar.</summary>
    public List<ItemGiftData> ClaimReached()
    {
        var due = Saved.StageReward == stage ? Gifts.Skip(Saved.ClaimIndex).TakeWhile(IsReached).ToList() : [];
        due.ForEach(Claim);
        return due;
    }

    void Claim(ItemGiftData gift)
    {
        int index = Gifts.IndexOf(gift);
        bool final = gift == Gifts[^1];
        Saved.ClaimIndex = final ? 0 : index + 1;
        if (final) Saved.StageReward++;
        var report = new Dictionary<string, object>
        {
            ["deco_id"] = $"{DecorateManager.currentId}",
            ["stage"] = $"{stage}",
            ["index"] = $"{index}",
            ["change_type"] = "ClaimRewardDeco",
            ["detail"] = "claim reward decorate",
        };
        GameUtils.SaveListGameRewardItem(gift.rewards, raiseEvent: false, new(report));
        GameAnalytics.TrackEvent("DecorateClaim", report);
    }
}
