/// <summary>Ties the game to the life of its window: twice a second lives come back, and while it is away reminders wait.</summary>
public sealed class GameManager : SingletonPersistent<GameManager>
{
    const float Tick = .5f;
    const string Welcomed = "FIRST_OPEN_TEST_PUSH";

    bool newestMap = true;

    /// <summary>A login is to bring back the server's time.</summary>
    bool asksForTime;

    /// <summary>The map opens the newest hotel that can be played.</summary>
    public static bool needOpenNewestMap { get => Instance.newestMap; set => Instance.newestMap = value; }
    public static void ResetOpenNewestMap() => needOpenNewestMap = false;

    protected override void OnRegister()
    {
        UnscheduleNotification();
        Stage.Scenes.Loaded += OnSceneLoaded;
    }

    static void OnSceneLoaded(string scene)
    {
        TopBarManager.Instance.ClearTopBarConfig();
        EventPopupManager.Instance.IncreateMapCount(scene);
    }

    public void Init()
    {
        Node.Add<SaveFailureNotice>();
        Node.Add<DayWatch>();
        HeartManager.Init();
        TicketMiniGameManager.Init();
        this.InvokeRepeatingSafe(UpdateInterval, 0, Tick);
    }

    void UpdateInterval()
    {
        AskForTimeAfterJump();
        LiveEvents.Update();
        HeartManager.Update();
        TicketMiniGameManager.Update();
        if (EventWT.EventManagers.GetTimeRemainEvent() > 0) EventWT.HeartEventManager.Update();
        if (EventTulip.APIManager.GetTimeRemainEvent() > 0) EventTulip.HeartEventManager.Update();
    }

    /// <summary>The server tells its time with a login, which is repeated until it succeeds.</summary>
    void AskForTimeAfterJump()
    {
        bool jumped = TimeUtils.HasClockJumped;
        if (jumped && !asksForTime)
        {
            // It would get in the way of a logout, or ask about two saves again before the server knows the player's choice.
            if (APIServerManager.Instance.IsChangingSave || DataLoginUtils.SyncForceLastDeviceId == 1) return;
            APIServerManager.Instance.DoLogin();
        }
        asksForTime = jumped;
    }

    protected override void OnPause(bool paused)
    {
        if (!paused)
        {
            UnscheduleNotification();
            return;
        }
        ScheduleNotification();
        if (PlayerPrefsManager.GetInt(Welcomed) != 0) return;
        LocalNotificationManager.SendNoti_WelcomeMsg();
        PlayerPrefsManager.SetInt(Welcomed, 1);
    }

    protected override void OnQuit()
    {
        GamePlay.GamePlayManager.Instance?.ChargeLife(gameCloses: true);
        ScheduleNotification();
    }

    public static void UnscheduleNotification() => LocalNotificationManager.CancelAll();

    public static void ScheduleNotification()
    {
        UnscheduleNotification();
        DailyBonusManager.CheckPushNotification();
        HeartManager.CheckPushNotification2();
        ComeBackNotifications.Schedule();
        PiggyBankManager.CheckPushNotification();
    }
}
