/// <summary>
/// Whether the game is online. The game server counts as reachable until a request gets no answer; from then on it is probed until
/// it answers again.
/// </summary>
public sealed class InternetManager : SingletonPersistent<InternetManager>
{
    const float ProbeInterval = 5;

    NetworkState state = NetworkState.NetVerified;
    bool isProbing;

    public event Action<NetworkState>? onNetWorkStateEvent;

    /// <summary>The developers' switch to play as without a network.</summary>
    public bool Offline
    {
        get => state == NetworkState.Offline;
        set
        {
            if (value == Offline) return;
            SetState(value ? NetworkState.Offline : NetworkState.PendingVerification);
            if (!value) Probe();
        }
    }

    public static bool isNetVerified() => Instance.state == NetworkState.NetVerified;

    /// <summary>Also while the server is not verified, as long as the machine has a network that might reach it.</summary>
    public static bool HasInternet() => isNetVerified() || (!Instance.Offline && Stage.Current.Http.HasRouteTo(APIConstants.API_URL));

    public void ReportNoAnswer()
    {
        if (isProbing || Offline) return;
        isProbing = true;

        // Unannounced, since one lost request is no news; but the verification after it is.
        if (state == NetworkState.NetVerified) state = NetworkState.PendingVerification;
        this.InvokeSafe(Probe, ProbeInterval);
    }

    void Probe() => APIExtensions.SendPostAPI(new APIGetCountry(),
        reply => EndProbe(reply.IsSucessRequest() ? NetworkState.NetVerified : NetworkState.Mismatch),
        (_, _) => EndProbe(NetworkState.Error));

    void EndProbe(NetworkState found)
    {
        isProbing = false;
        if (Offline) return;
        SetState(found);
        if (found != NetworkState.NetVerified) ReportNoAnswer();
    }

    void SetState(NetworkState next)
    {
        if (next == state) return;
        state = next;
        Log.Info($"netStatusChanged : {next}");
        onNetWorkStateEvent?.Invoke(next);
    }
}
