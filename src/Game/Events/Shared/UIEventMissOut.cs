/*
 * Warns a player about to leave a normal level. CheckShowBubble works out what is at stake, shows
 * a button for each such item and starts Enter, which slides the guide in and then fades in the
 * bubble. A tap on a button reaches ToggleInfo, where explained holds the item last opened until
 * the auto-hide callback clears it.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Before a level is given up, the guide lists once what would be lost with it.</summary>
public sealed class UIEventMissOut : Component
{
    const float InfoSeconds = 3;
    static readonly Vector2 offScreen = new(-600, 0), aboveItem = new(0, .8f);

    public Node uiEventMissOut = null!, mainChar = null!, rootBubble = null!;
    public UIBubbleInfor bubbleInfor = null!;
    public Button btnEventHt = null!, btnHeart = null!, btnStar = null!, btnDailyQuest = null!, btnHalloween = null!;
    public Image iconEventHT = null!;
    public Label txtScoreEventHT = null!, txtNumCandyHalloween = null!;

    bool isShowBefore;
    Button? explained;

    /// <summary>True if the bubble appears now; the caller then ignores the press that asked.</summary>
    public bool CheckShowBubble()
    {
        if (isShowBefore || GamePlayManager.currentMode != LevelModeType.Normal) return false;
        // Set before the stakes are known, so a call that finds nothing to lose also uses up the
        // one showing; a call in another mode does not.
        isShowBefore = true;
        int points = EventHT.APIManager.GetCurrentScore(), candies = EventHalloween.APIManager.countCandyLv;
        (Button Button, bool AtStake, string Term)[] items =
        [
            (btnEventHt, points > 0, "infor_missout_eventHt"),
            (btnHeart, !HeartManager.IsUnLimit(), "infor_missout_heart"),
            (btnStar, !StarGiftManager.IsCompleteAllStage(GamePlayManager.currentHotel), "infor_missout_star"),
            (btnDailyQuest, DailyQuestManager.NeedShowMissingIcon(), "infor_missout_dailyquest"),
            (btnHalloween, candies > 0, "infor_miss_candy"),
        ];
        if (!items.Any(static item => item.AtStake)) return false;
        // Runs at most once per component thanks to isShowBefore, so no button gets a second
        // listener.
        foreach (var (button, atStake, term) in items)
        {
            button.Node.Active = atStake;
            button.AddListener(() => ToggleInfo(button, term));
        }
        iconEventHT.Picture = EventHT.APIManager.GetIconEvent(EventHT.APIManager.eventData);
        txtScoreEventHT.Text = $"{points}";
        txtNumCandyHalloween.Text = $"{candies}";
        Enter();
        return true;
    }

    void Enter()
    {
        uiEventMissOut.Active = true;
        // Read before the shift, so that the guide slides back from 600 to the left to exactly
        // this place.
        var place = mainChar.At;
        mainChar.At += offScreen;
        mainChar.MoveAtTo(place, .4f).Eased(Ease.OutBack).Then(() =>
        {
            rootBubble.Active = true;
            // The node is already active, so without this it would flash before the fade.
            rootBubble.Opacity = 0;
            rootBubble.FadeTo(1, .5f);
        });
    }

    void ToggleInfo(Button item, string term)
    {
        if (explained == item)
        {
            bubbleInfor.Hide();
            return;
        }
        explained = item;
        bubbleInfor.SetTextI18N(term);
        bubbleInfor.SetPos(item.Node.WorldPosition + aboveItem);
        bubbleInfor.Node.KeepInView();
        bubbleInfor.SetAutoHide(InfoSeconds, () => explained = null);
    }
}
