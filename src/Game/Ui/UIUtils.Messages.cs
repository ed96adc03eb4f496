/// <summary>The notices that every screen may have to give, and the busy sign.</summary>
public static partial class UIUtils
{
    public static void ShowMsgBox(MessageBoxData data) => PopupManager.Instance.OpenPopup(UIConstants.UIMsgBox, args: data);

    /// <param name="callBack">However the player closes it.</param>
    public static void NoInternetConnection(Action? callBack = null) => Notice("no_internet", callBack);

    /// <summary>Says why the latest download has failed.</summary>
    public static void DownloadFailed(Action? callBack = null) =>
        Notice(DownloadData.Instance.DiskRefused ? "download_no_space" : "no_internet", callBack);

    /// <summary>A message box with one button.</summary>
    public static void Notice(string message, Action? callBack = null) => ShowMsgBox(new()
    {
        title = "notice",
        message = message,
        yesText = "OK",
        chooseYes = callBack,
        chooseNo = callBack,
        chooseOutside = callBack,
        chooseClose = callBack,
    });

    /// <summary>True while the game is online; otherwise it tells the player.</summary>
    public static bool RequireInternet()
    {
        if (GameUtils.HasInternet()) return true;
        NoInternetConnection();
        return false;
    }

    /// <summary>The same with a tip over the button in place of a message box.</summary>
    public static bool RequireInternet(Node button)
    {
        if (GameUtils.HasInternet()) return true;
        TellOffline(button);
        return false;
    }

    public static void TellOffline(Node button) => TipText.Create2(null, button.WorldPosition, TipDirection.Up, "no_internet");

    /// <summary>Sends a request that the player waits for. Without a readable answer it shows the general error.</summary>
    public static void SendWithIndicator<T>(APIBase<T> request, Action<T> onAnswered, Action? onFailed = null)
        where T : APIResultBase, new()
    {
        int player = DataLoginUtils.SyncUserId;
        ShowLoadIndicator();
        APIExtensions.SendPostAPI(request, End, (_, _) => End(null));

        void End(T? reply)
        {
            HideLoadIndicator();
            if (reply is { status: not "" })
            {
                onAnswered(reply);
                return;
            }
            onFailed?.Invoke();
            if (player == DataLoginUtils.SyncUserId) UnExpectedErrorNotice();
        }
    }

    /// <summary>The message for what needs the server's time or an answer that has not arrived.</summary>
    public const string NoServer = "vip_pack_cannot_connect_server";

    public static void UnExpectedErrorNotice() =>
        ShowMsgBox(new() { title = "unexpected_error_notice", message = "unexpected_error_content", yesText = "OK" });

    public static void FailedToPurchase() => PopupManager.Instance.OpenPopup(UIConstants.UIPurchaseCancel);

    /// <param name="time">Seconds after which it gives up and calls back.</param>
    /// <param name="suffixName">Tells apart those that wait for different things.</param>
    public static void ShowLoadIndicator(float time = 5, Action? onHideCallBack = null, string suffixName = "") =>
        PopupManager.Instance.OpenPopup<LoadingIndicatorController>(UIConstants.UILoadIndicator, popup => popup.Init(time, onHideCallBack),
            suffixName: suffixName);

    /// <summary>At once and without its callback.</summary>
    public static void HideLoadIndicator(string suffixName = "") =>
        PopupManager.Instance.ClosePopups(UIConstants.UILoadIndicator + suffixName);
}
