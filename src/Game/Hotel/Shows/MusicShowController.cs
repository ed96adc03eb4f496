/*
 * Runs a level's chain of shows: a timer opens an order in the bubble, the receptionist serves it
 * in Work, and the show that starts then sets the timer for the next order. An order missed by her
 * comes back through OnMissOrder, which sets the timer as well. countShow, the number of orders
 * called since the last reset, decides whether a show, the closing order or nothing follows. The
 * timer is kept in next, so that pausing and resetting the level can reach it.
 */
using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>
/// A stage. Its audience asks for shows, which the receptionist announces; after the last one there is a closing order.
/// </summary>
public sealed class MusicShowController : StaffItem
{
    public TargetItem target = TargetItem.None;
    public OrderAuto orderAuto = null!;
    public List<MusicShowInfor> listShow = [];

    /// <summary>The closing order.</summary>
    public string goToOrderIfFinishShow = "";

    /// <summary>Where the receptionist goes afterwards; -1: she stays.</summary>
    public int idGoToAfterReceptionDone = -1;

    // Seconds that a show lasts.
    public int timeDurationMin = 20, timeDurationMax = 25;
    public Node? objectActiveWhenShow;
    public Person? performer, viewer;
    public string animViewerStart = "", animViewerOrder = "", animViewerOrderDone = "";

    MusicShowInfor? currentMusicShowInfor;
    FoodInfor? currentShow;
    Tween? next;
    /// <summary>
    /// Raised when an order is called, not when it is served. With two shows planned, 1 and 2 stand
    /// for shows and 3 for the closing order.
    /// </summary>
    int countShow;

    static GamePlayManager Level => GamePlayManager.Instance!;
    static LevelData Plan => Level.currentLevelData;

    public override TargetItem Worker => target;

    protected override void OnEnable()
    {
        base.OnEnable();
        this.Listen(GamePlayManager.onStartLevel, CheckShow);
        this.Listen(GamePlayManager.onUsingRocket, orderAuto.OnUsingRocket);
        this.Listen(GamePlayManager.onRocketTimeOver, orderAuto.OnUsingRocketTimeOver);
        // A tutorial can hold back the guests' time without pausing the game; CallNext heeds that
        // too, so this event has to set the timer going again.
        this.Listen(TutorialController.onUnPauseTimeCus, OnUnPause);
        OnResetLevel();
        Play(viewer, animViewerStart, loop: true);
    }

    void CheckShow()
    {
        // A level without shows never starts the chain, so it has no closing order either.
        if (Plan.num_music_show > 0) CallNext(Plan.time_delay_start_music_show);
    }

    void CallNext(float seconds)
    {
        next = Node.After(seconds, CallMusicShowOrder);
        // A timer made during a pause has missed OnPauseGame, so it is stopped here and waits for
        // OnUnPause.
        if (TutorialController.pauseCusTimer || Level.isPaused) next.Pause();
    }

    void CallMusicShowOrder()
    {
        Show(false);
        Play(viewer, animViewerOrder, loop: false);
        // The closing order has been called already. This is reached when that one was missed,
        // since OnMissOrder sets the timer after each miss.
        if (countShow > Plan.num_music_show) return;
        // Drawn anew for each order, so a show can come twice. listShow needs at least one entry
        // if the level plans shows.
        if (countShow < Plan.num_music_show) currentMusicShowInfor = listShow[Stage.Random.Next(listShow.Count)];
        string wish = countShow < Plan.num_music_show ? currentMusicShowInfor!.showName : goToOrderIfFinishShow;
        countShow++;
        currentShow = GamePlayConfig.Instance!.GetFoodInforByNameCode(wish);
        if (currentShow != null) orderAuto.ShowOrder(currentShow);
        else Log.Error($"{Node.Name} has no order '{wish}'.");
    }

    protected internal override void Work()
    {
        // Nothing to serve: her job is taken off the queue first, because GoBack looks at what is
        // left there.
        if (!orderAuto.canServe)
        {
            Receptionist.RemoveCachePositionWithId(PositionId);
            Receptionist.HandleDontHaveItem(GoBack);
            return;
        }
        // The order being served is already counted. With two shows planned, counts 1 and 2 start
        // a show; at 3 the closing order is only paid, and no timer is set.
        if (countShow <= Plan.num_music_show) StartShow();
        // Paid before CloseOrder, which refreshes the bubble whose status sets the price.
        Level.TakePay(APIManager.GetPriceFood(currentShow!, orderAuto.status), orderAuto.status, orderAuto.Node.WorldPosition);
        CloseOrder();
        Receptionist.status = CharacterStatus.Free;
        GoBack();
    }

    /// <summary>She is free on the way: the next tap calls her back.</summary>
    void GoBack()
    {
        // More jobs wait, so she is not sent away from them.
        if (Receptionist.GetNumPositon() > 0) return;
        if (idGoToAfterReceptionDone == -1) Receptionist.SetAnimationAfterDoing();
        else Receptionist.MoveCharacter(idGoToAfterReceptionDone, Receptionist.SetAnimationAfterDoing, removeCachePositon: false);
    }

    void StartShow()
    {
        Show(true);
        Play(performer, currentMusicShowInfor!.animName, loop: true);
        Play(viewer, animViewerOrderDone, loop: true);
        // The end of the show and the next order are the same moment: CallMusicShowOrder clears
        // the stage first. If the minimum is not below the maximum, the minimum is taken as it is,
        // so 20 and 20 give 20 seconds.
        CallNext(timeDurationMin >= timeDurationMax ? timeDurationMin : Stage.Random.Next(timeDurationMin, timeDurationMax));
    }

    void Show(bool running)
    {
        if (performer != null) performer.Node.Active = running;
        if (objectActiveWhenShow != null) objectActiveWhenShow.Active = running;
    }

    static void Play(Person? figure, string animation, bool loop)
    {
        // An empty name means that the figure goes on with what it is playing.
        if (animation != "") figure?.Play(animation, loop: loop);
    }

    /// <summary>The audience has lost patience.</summary>
    public void OnMissOrder()
    {
        CloseOrder();
        // The chain goes on after a miss, with a wait of its own in place of a show's length.
        CallNext(GamePlayDataManager.timeConfig.timeCallMusicShowMiss);
        Level.HandleMissOrder();
    }

    void CloseOrder()
    {
        orderAuto.HideUI();
        orderAuto.RefreshOrder();
    }

    protected override void OnPauseGame()
    {
        next?.Pause();
        orderAuto.PauseTween();
        if (performer != null) performer.Paused = true;
    }

    protected override void OnUnPause()
    {
        next?.Resume();
        orderAuto.UnPauseTween();
        if (performer != null) performer.Paused = false;
    }

    protected override void OnResetLevel()
    {
        // Without this, a timer from the last run could call an order into the new one.
        next?.Kill();
        Show(false);
        countShow = 0;
        (currentShow, currentMusicShowInfor) = (null, null);
        CloseOrder();
    }
}
