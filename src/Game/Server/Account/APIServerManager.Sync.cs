// Saved data on its way to the server, every few seconds.
public sealed partial class APIServerManager
{
    /// <summary>Answers after which somebody may be there a little later.</summary>
    static readonly long[] nobodyThere = [0, 404, 408, 502, 504];

    /// <summary>While false, a late reply to a push starts neither a timer nor a choice.</summary>
    bool IsPushing => pushState is PushState.Periodic or PushState.Retrying or PushState.LoggingOut;

    /// <summary>
    /// Starts the timer from Stopped alone, so a retry, a logout or an open choice keeps its own
    /// state. The first tick has no delay.
    /// </summary>
    public void DoSyncAfterSeconds()
    {
        if (pushState == PushState.Stopped) Enter(PushState.Periodic);
    }

    public void StopSyncAfterSeconds()
    {
        // Choosing is left as it is, because that state ends through the player's answer.
        if (IsPushing) Enter(PushState.Stopped);
    }

    public void DoSyncData()
    {
        if (!GameUtils.HasInternet())
        {
            DataSyncUtils.AskFullPush();
            // The retry timer fires once and has to be set again here, while the periodic one
            // ticks on by itself.
            if (pushState == PushState.Retrying) DoRetryPushData();
        }
        else if (DataSyncUtils.TakePush() is { } push) SendAPIPushData(push);
        else CancelRetryPushData();
    }

    void SendAPIPushData(SyncPush push) => APIExtensions.SendPostAPI(new APIPushData(push.Payload, push.IsForced), reply =>
    {
        // Even a refusal shows that the server answers, so the next retry starts again from the
        // first delay.
        pushDataRetryTimes = 0;
        if (reply.IsSucessRequest()) OnPushAccepted(push, reply);
        else OnPushRefused(push, reply);
    }, (code, _) => OnPushFailed(push, code));

    void OnPushAccepted(SyncPush push, APIPushDataResult reply)
    {
        if (!DataSyncUtils.PushAccepted(push)) return;
        CancelRetryPushData();
        DataLoginUtils.SyncLastTime = reply.lastTimeSync;
    }

    void OnPushRefused(SyncPush push, APIPushDataResult reply)
    {
        // PushFailed comes first so that it hears of the failure in any state, even when the reply
        // is too late to act on.
        if (!DataSyncUtils.PushFailed(push) || !IsPushing) return;
        // Checked before the logout, so a conflict met while logging out brings up the question
        // instead of a failed logout.
        if (reply.showChoicePopup == 1) DoMultipleDeviceLogin(reply);
        else if (pushState == PushState.LoggingOut) OnLogOutFailed();
        else if (reply.needReLogin == 1)
        {
            // Pushing rests until a login is accepted, when OpenAccount starts it again.
            StopSyncAfterSeconds();
            LoginAgain(DataLoginUtils.CreateNewDeviceID);
        }
        else CancelRetryPushData();
    }

    void OnPushFailed(SyncPush push, long code)
    {
        if (!DataSyncUtils.PushFailed(push) || !IsPushing) return;
        if (pushState == PushState.LoggingOut) OnLogOutFailed();
        else if (nobodyThere.Contains(code)) DoRetryPushData();
        else CancelRetryPushData();
    }

    /// <summary>
    /// The count picks the delay, and past the end the last one repeats: with three delays, counts
    /// 2, 3 and 4 all give the third.
    /// </summary>
    void DoRetryPushData() => Enter(PushState.Retrying, RetryDelay(pushDataRetryTimes++));

    /// <summary>Returns to the periodic push, a whole period after this tick.</summary>
    void CancelRetryPushData()
    {
        if (pushState == PushState.Retrying) Enter(PushState.Periodic, APIConstants.DEFAULT_TIME_SCHEDULE);
    }
}
