/// <summary>
/// The player's account: logs in at the start, brings changes of the saved data to the server every few seconds and lets
/// the player choose when another device has been faster. A request that fails is tried again, and the player is not told.
/// </summary>
/// <remarks>All state is declared here. Only <see cref="BeginLogin"/> and <see cref="Enter"/> cancel what is pending.</remarks>
public sealed partial class APIServerManager : SingletonPersistent<APIServerManager>
{
    /// <summary>Of the newest login request. The replies to older ones are ignored.</summary>
    int loginNumber;
    Routine? loginTimer;
    int loginRetryTimes;
    bool wasLoginRefused;

    PushState pushState;
    Routine? pushTimer;
    int pushDataRetryTimes;

    /// <summary>The question about two saves has paused the level, which was not paused before.</summary>
    bool hasPausedLevel;

    /// <summary>A step that waits for the end of a scene change.</summary>
    Action? m_ChooseDataCallBack;

    protected override void OnStart() => Stage.Scenes.Loaded += _ => this.InvokeSafe(CheckInvokeChooseData, 0);

    /// <summary>Cancels the login that is scheduled or under way, and returns the new one's number.</summary>
    int BeginLogin()
    {
        loginTimer?.End();
        return ++loginNumber;
    }

    /// <summary>Replaces the push timer with the one of that state.</summary>
    /// <param name="delay">Until the first tick.</param>
    void Enter(PushState state, float delay = 0)
    {
        pushTimer?.End();
        if (pushState == PushState.LoggingOut) UIUtils.HideLoadIndicator(LogOutIndicator);
        pushState = state;
        if (state == PushState.Choosing) hasPausedLevel = false;
        pushTimer = state switch
        {
            PushState.Periodic => this.InvokeRepeatingSafe(DoSyncData, delay, APIConstants.DEFAULT_TIME_SCHEDULE),
            PushState.Retrying => this.InvokeSafe(DoSyncData, delay),
            PushState.LoggingOut => this.InvokeRepeatingSafe(LeaveWhenPushed, delay, LogOutTick),
            _ => null,
        };
    }

    static float RetryDelay(int times) => APIConstants.DEFAULT_TIME_RETRY[Math.Min(times, APIConstants.DEFAULT_TIME_RETRY.Length - 1)];

    /// <summary>The start is over and no scene is about to replace this one. The loading popup may still be fading.</summary>
    bool IsSceneShown => !GameUtils.InSceneDownloadData() && !Stage.Scenes.IsLoading;

    /// <summary>Runs the step now, or as soon as the next scene is there. It replaces a step that is still waiting.</summary>
    void WhenSceneShown(Action step)
    {
        m_ChooseDataCallBack = step;
        CheckInvokeChooseData();
    }

    void CheckInvokeChooseData()
    {
        if (!IsSceneShown || m_ChooseDataCallBack is not { } step) return;
        m_ChooseDataCallBack = null;
        step();
    }
}
