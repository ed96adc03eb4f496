/*
 * Shows the tournament's button with the player's position and decides what a tap opens.
 * OnClickBtnEvent hands over to TryOpen, which picks the leaderboard, the joining or the quest
 * popup from the cached standing. If the standing, the group or the rewards are missing, the data
 * is fetched again and a notice appears instead.
 */
using Lobbyhop.Host.Drawing;

namespace EventHT;

/// <summary>The map's button of the tournament, with the player's position in the group.</summary>
public sealed class EventController : EventButton
{
    public Node numberTag = null!;
    public Label txtRank = null!;

    protected override string Popup => UIConstants.UIQuestHT;
    protected override UnlockData Rule => Rules.unlockEventHT;
    protected override int SecondsLeft => APIManager.GetTimeRemainEvent();

    public override void Refresh()
    {
        base.Refresh();
        // eventData is read below without a null check, so an active button has to mean that a
        // tournament is loaded.
        if (!Node.Active) return;
        int id = APIManager.eventData!.id;
        var group = APIManager.HasJoined(id) ? APIManager.GetRanking(id) : null;
        numberTag.Active = group != null;
        if (group != null) txtRank.Text = $"{group.FindIndex(static row => row.IsMe) + 1}";
    }

    protected override void Open(Action? onHide) => OnClickBtnEvent();

    public static void OnClickBtnEvent()
    {
        // Also false without a tournament, so eventData is not null further down.
        if (!APIManager.IsUnlockEventCountBy())
        {
            UIUtils.Notice("Event/unlock_msg");
            return;
        }
        if (TryOpen(APIManager.eventData!)) return;
        APIManager.GetEventData();
        UIUtils.Notice(UIUtils.NoServer);
    }

    /// <summary>False while the player's standing or group has not arrived.</summary>
    static bool TryOpen(EventModel tournament)
    {
        if (APIManager.GetMeData(tournament.id) == null)
        {
            Log.Info("me data null");
            return false;
        }
        if (APIManager.HasJoined(tournament.id)) return UILeader.TryOpen(tournament);
        if (APIManager.CanJoin(tournament)) Join(tournament);
        else PopupManager.Instance.OpenPopup(UIConstants.UIQuestHT);
        return true;
    }

    /// <summary>Claims the gift for joining. The leaderboard follows if that has worked.</summary>
    public static void Join(EventModel tournament) =>
        PopupManager.Instance.OpenPopup<UIQuest>(UIConstants.UIQuestHT, static popup => popup.ShowGiftUnlock(), hideCallBack: () =>
        {
            // A successful claim has set is_unlocked by now; after a failed one it is still 0 and
            // nothing opens.
            if (APIManager.HasJoined(tournament.id)) UILeader.TryOpen(tournament);
        });
}
