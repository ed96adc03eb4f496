/*
 * Runs the world tour from the arrival of a round to the claim of its rewards. GetEventData
 * fetches the round and TakeRound adopts it, clears what belonged to the one before, and restores
 * or draws the track. LevelUp then moves the saved slot on, which opens that slot's rewards to
 * Claim. The round, the track and the flags live in memory per stage, while slot, pass and track
 * are also kept in DataWorldTour; a changed track must be written back with SaveTrack.
 */
using Newtonsoft.Json;

namespace EventWT;

/// <summary>The world tour: a short track of levels from the player's hotels, with a free and a VIP reward for each.</summary>
public static class EventManagers
{
    const string BoughtPass = "buy_vip", IntroShown = "show";

    sealed class State
    {
        public EventModel? Round;
        public List<LevelPlayData> Track = [];
        /// <summary>
        /// QuestsCaughtUp keeps the catch-up for older users to one run for each State.
        /// </summary>
        public bool WonLevel, QuestsCaughtUp;
    }

    static readonly PerStage<State> state = new(static () => new());

    static DataWorldTour Saved => DataManager.Get().worldTour;

    public static TableWorldTour data => TableManager.Instance.tableWorldTour;

    /// <summary>The current round; null while there is none.</summary>
    public static ref EventModel? eventData => ref state.Value.Round;
    public static IReadOnlyList<LevelPlayData> listLevel => state.Value.Track;

    /// <summary>A level was won, and the track has not yet shown the move to the next slot.</summary>
    public static ref bool cacheWinLevel => ref state.Value.WonLevel;

    /// <summary>Seconds until the event is over; 0 when there is none.</summary>
    public static int GetTimeRemainEvent() => eventData?.SecondsLeft ?? 0;

    public static bool HasShowFirstTimeEvent() => GetTimeRemainEvent() > 0 && Saved.GetInt(IntroShown) != 1;
    public static void SetKeyShowFirstTime() => Saved.SetInt(IntroShown, 1);
    public static bool IsVipUser() => Saved.GetInt(BoughtPass) == 1;
    public static void SetUnlockVip() => Saved.SetInt(BoughtPass, 1);
    public static int GetCurrentLevel() => Saved.Level;
    /// <summary>
    /// A track of any other length counts as not drawn, which also hides the map button.
    /// </summary>
    public static bool CheckRandomFinish() => listLevel.Count == data.maxLevel;

    /// <summary>Null when the track is finished.</summary>
    public static LevelPlayData? GetCurrentLevelPlay() => listLevel.ElementAtOrDefault(GetCurrentLevel() - 1);

    public static void GetEventData()
    {
        // Without server time no request is sent and the present round stays.
        if (TimeUtils.useServerTime) new APIGetCurrent().Fetch(static reply => TakeRound(reply.eventData));
    }

    static void TakeRound(EventModel? round)
    {
        // The reply is dropped while the present round has to stay, for which a fresh win with a
        // reward still to claim is one of the inputs.
        if (eventData.StaysBefore(round, owesReward: cacheWinLevel && HasRewardToClaim())) return;
        eventData = round;
        // A missing round and one that has run out both count as id 0.
        int id = round is { SecondsLeft: > 0 } ? round.id : 0;
        if (Saved.BeginRound(id))
        {
            // The old track and its claim marks must not pass into the new round.
            state.Value.Track = [];
            cacheWinLevel = false;
            ChapterManager.ResetScoreOnEventEnd(EventTypeIngame.world_tour);
        }
        // Without a running round there is nothing to draw, and lives are not set up.
        if (id == 0) return;
        CreatLevelToPlay();
        HeartEventManager.Init();
        if (state.Value.QuestsCaughtUp) return;
        state.Value.QuestsCaughtUp = true;
        ChapterManager.AddScoreEventForOldUser();
    }

    static void CreatLevelToPlay()
    {
        // A saved track of full length is kept, so the levels and claim marks survive a restart of
        // the game.
        state.Value.Track = ReadTrack();
        if (CheckRandomFinish()) return;
        // The smaller number limits the draw: 12 listed hotels with 10 as the newest id give 10.
        int hotels = Math.Min(HotelDataManager.GetListMapData().Count, GameUtils.GetNewestHotelId());
        state.Value.Track = TrackDraw.Draw(data, hotels, Stage.Current.Random);
        if (!CheckRandomFinish())
        {
            // The short track is not saved, so the next fetched round tries the draw again.
            Log.Error($"The world tour's table has fewer than {data.maxLevel} levels for the player's hotels.");
            return;
        }
        SaveTrack();
    }

    static List<LevelPlayData> ReadTrack()
    {
        try
        {
            return Saved.Track == "" ? [] : JsonUtils.DeserializeObject<List<LevelPlayData>>(Saved.Track) ?? [];
        }
        catch (JsonException e)
        {
            Log.Error(e);
            // An unreadable save counts as no track, so CreatLevelToPlay draws a new one.
            return [];
        }
    }

    static void SaveTrack() => Saved.Track = JsonUtils.SerializeObject(listLevel);

    public static void LevelUp()
    {
        // Read before it is raised, because the reports are about the slot just won: winning slot
        // 3 counts 3 and saves 4.
        int slot = Saved.Level;
        ChapterManager.CountEventCompleteLevel(EventTypeIngame.world_tour, slot);
        Saved.Level = slot + 1;
        PiggyBankManager.AddAmount(false);
        cacheWinLevel = true;
        // With 10 slots, winning slot 10 sends this and leaves Level at 11, for which
        // GetCurrentLevelPlay gives null.
        if (slot == data.maxLevel) GameAnalytics.TrackEvent("MaxLevelWorldTour");
    }

    /// <param name="index">Of the slot, from 0.</param>
    public static List<GameRewardItem> RewardsOf(int index, bool vip) =>
        vip ? data.reward_data[index + 1].reward_buy : data.reward_data[index + 1].reward_free;

    /// <summary>The slot is won and that reward not claimed, whether or not the player has the pass.</summary>
    public static bool IsUnclaimed(int index, bool vip) =>
        index + 1 < GetCurrentLevel() && listLevel.ElementAtOrDefault(index) is { } slot && (vip ? slot.claimVip : slot.claimFree) == 0;

    /// <summary>
    /// A VIP reward counts only for a player with the pass, while IsUnclaimed alone would report it
    /// to everyone.
    /// </summary>
    public static bool HasRewardToClaim() =>
        Enumerable.Range(0, listLevel.Count).Any(static index => CanClaim(index, vip: false) || CanClaim(index, vip: true));

    static bool CanClaim(int index, bool vip) => IsUnclaimed(index, vip) && (!vip || IsVipUser());

    /// <summary>Marks the reward and grants it without change events. False if it cannot be claimed.</summary>
    public static bool Claim(int index, bool vip)
    {
        // Covers a slot not yet won, a reward already claimed, an index outside the track and a
        // missing pass.
        if (!CanClaim(index, vip)) return false;
        // Marked and saved before the reward is granted, so a second call finds it claimed and
        // returns false.
        if (vip) SetClaimVip(index);
        else SetClaimFree(index);
        string change = vip ? "ClaimWorldTourVip" : "ClaimWorldTourFree";
        Dictionary<string, object> report = new() { ["reward_index"] = index, ["change_type"] = change };
        GameUtils.SaveListGameRewardItem(RewardsOf(index, vip), raiseEvent: false, report);
        GameAnalytics.TrackEvent(change, report);
        return true;
    }

    static void SetClaimFree(int index)
    {
        // Changes the slot inside the track, then writes the whole track, as the save holds it as
        // one text.
        listLevel[index].claimFree = 1;
        SaveTrack();
    }

    static void SetClaimVip(int index)
    {
        listLevel[index].claimVip = 1;
        SaveTrack();
    }

    /// <summary>
    /// Drops only what is held in memory; the saved slot, pass and track stay and are read again
    /// with the next round.
    /// </summary>
    public static void ClearAllData() => state.Reset();
}
