using Lobbyhop.Host.Interface;

/// <summary>The button that opens the developer panel. It appears only on a device that the game server knows as a tester's.</summary>
public sealed class CheatManager : SingletonOnce<CheatManager>
{
    public Button btnCheat = null!;
    public Node cheatRoot = null!;

    /// <summary>Whether the testers' controls of all screens are shown.</summary>
    public static bool IsEnableCheat() => Instance is { btnCheat.Node.Active: true };

    /// <summary>Asks the server. Anything but a clear yes is a no.</summary>
    public static void CheckTester(Action<bool> answered)
    {
        if (!GameUtils.HasInternet())
        {
            answered(false);
            return;
        }
        APIExtensions.SendPostAPI(new APITesterDevice(),
            reply => answered(reply.IsSucessRequest() && reply.t == 1), (_, _) => answered(false));
    }

    protected override void OnStart()
    {
        btnCheat.AddListener(OnClickBtnCheat);
        CheckShowCheatBtn();
    }

    public static void CheckShowCheatBtn()
    {
        HideCheat();
        CheckTester(SetEnabled);
    }

    public static void HideCheat() => SetEnabled(false);

    void OnClickBtnCheat() => cheatRoot.Active = !cheatRoot.Active;

    static void SetEnabled(bool enabled)
    {
        if (Instance is not { } manager) return;
        manager.btnCheat.Node.Active = enabled;
        manager.cheatRoot.Active = false;
        UIMap.Instance?.RefreshButtonOnMap();
    }
}
