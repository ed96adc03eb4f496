// Saved data on its way to the server, every few seconds.
public sealed partial class APIServerManager
{
    /// <summary>Answers after which somebody may be there a little later.</summary>
    static readonly long[] nobodyThere = [0, 404, 408, 502, 504];

    Routine? pushTimer;
    bool isRetryPushData;
    int pushDataRetryTimes;

    public void DoSyncAfterSeconds()
    {
        if (!isChoosing && !isRetryPushData && pushTimer is not { Running: true })
            pushTimer = this.InvokeRepeatingSafe(DoSyncData, 0, APIConstants.DEFAULT_TIME_SCHEDULE);
    }

    public void StopSyncAfterSeconds()
    {
        pushTimer?.End();
        isRetryPushData = false;
    }

    public void DoSyncData()
    {
        if (!GameUtils.HasInternet())
        {
            if (isRetryPushData) DoRetryPushData();
        }
        else if (DataSyncUtils.TakePush() is { } push) SendAPIPushData(push);
        else if (isRetryPushData) ResumeSync();
    }

    void SendAPIPushData(SyncPush push) => APIHandler.SendPost(new APIPushData(push.Payload, push.IsForced), reply =>
    {
        if (!reply.IsSucessRequest())
        {
            OnPushRefused(push, reply);
            return;
        }
        if (!DataSyncUtils.PushAccepted(push)) return;
        ResumeSync();
        DataLoginUtils.SyncLastTime = reply.lastTimeSync;
    }, (code, _) =>
    {
        if (!DataSyncUtils.PushFailed(push)) return;
        if (nobodyThere.Contains(code)) DoRetryPushData();
        else DoSyncAfterSeconds();
    });

    void OnPushRefused(SyncPush push, APIPushDataResult reply)
    {
        if (!DataSyncUtils.PushFailed(push)) return;
        StopSyncAfterSeconds();
        if (reply.showChoicePopup == 1) DoMultipleDeviceLogin(reply);
        else if (reply.needReLogin == 1) LoginAgain(DataLoginUtils.CreateNewDeviceID);
        else ResumeSync();
    }

    void ResumeSync()
    {
        if (isRetryPushData) StopSyncAfterSeconds();
        pushDataRetryTimes = 0;
        DoSyncAfterSeconds();
    }

    void DoRetryPushData()
    {
        pushTimer?.End();
        pushTimer = this.InvokeSafe(DoSyncData, RetryDelay(pushDataRetryTimes++));
        isRetryPushData = true;
    }
}
