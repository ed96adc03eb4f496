/*
 * Shows one hotel as a card in the hotel list and carries out its taps: download, unlock, enter
 * and claim. Init binds the card to a table row and must run before anything reads mapData;
 * UpdateUi then derives the whole view from the hotel's record and the state of its package.
 * Download events reach all enabled cards, so their handlers compare the hotel's id first. The
 * list's controller holds what cards share, such as the scroll lock, the download box and the
 * network error.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A hotel in the list. What happens to packages reaches it by the hotel's id, since cards change their hotels.</summary>
public sealed class NaviItem : Component
{
    MapData mapData = null!;
    NaviController controller = null!;

    public Node focusTut = null!, normalBG = null!, currentBG = null!;
    public Image imgHotel = null!;

    /// <summary>Over the picture of a hotel that cannot be entered.</summary>
    public Node imgHotelLock = null!;
    public Label txtName = null!, txtLevel = null!, txtDownloadProgress = null!, txtCompleteHotelName = null!;

    // One of these four is shown.
    public Node downloadRoot = null!, unlockRoot = null!, completeRoot = null!, lockRoot = null!;
    public Button btnChoose = null!, btnDownload = null!, btnUnlock = null!, btnEnter = null!;
    public Node imgDownloadBg = null!;
    public Image imgDownloadProgress = null!;
    public NaviRewardItem reward = null!;

    /// <summary>
    /// Looked up at each read, so it follows the card when Init gives it another hotel.
    /// </summary>
    DataHotel Record => DataManager.Get().GetDataHotel(mapData.hotel_id);
    /// <summary>
    /// The first hotel gets itself here, and a hotel that is not in the table gets null.
    /// </summary>
    MapData? Previous => HotelDataManager.FindPrevMapData(mapData.hotel_id);
    bool IsMissing => BundleGamePlayManager.NeedDownload(mapData.hotel_id) && !BundleGamePlayManager.IsDownloaded(mapData.hotel_id);
    bool IsDownloading => BundleGamePlayManager.IsDownloadingBundle(mapData.hotel_id);

    protected override void OnStart()
    {
        btnChoose.AddListener(OnClickBtnChoose);
        btnDownload.AddListener(() => OnClickBtnDownload());
        btnUnlock.AddListener(OnClickBtnUnlock);
        btnEnter.AddListener(Enter);
        reward.btnClaim.AddListener(OnClickBtnClaim);
    }

    protected override void OnEnable()
    {
        this.Listen<BundleDownloadingEvent>(OnDownloading);
        this.Listen<BundleDownloadCompleted>(OnDownloadCompleted);
        this.Listen<BundleDownloadError>(OnDownloadError);
        // The manager is kept in a local so that the same instance is unsubscribed. Without that,
        // a disabled card would go on reacting, and each enabling would add one more handler.
        var network = InternetManager.Instance;
        network.onNetWorkStateEvent += OnNetworkState;
        WhenDisabled(() => network.onNetWorkStateEvent -= OnNetworkState);
    }

    public void Init(MapData row, NaviController list)
    {
        (mapData, controller) = (row, list);
        UpdateUi();
    }

    public void UpdateUi()
    {
        // Runs first because it may set UnLock, on which the rest of the view depends.
        UnlockIfDue();
        // These flags exclude each other in such a way that just one of the four roots shows. A
        // missing package wins even if the record says unlocked. Once the package is here, an
        // unlocked hotel with 39 of 40 levels shows unlockRoot, and with 40 of 40 completeRoot.
        bool missing = IsMissing, open = !missing && Record.UnLock != 0, complete = open && HotelDataManager.IsCompleteAllLevel(mapData);
        txtName.Text = I18nExtension.GetTextI18n($"{mapData.prefix_multi}hotel{mapData.hotel_id}");
        txtLevel.Text = $"{Record.Level}/{mapData.total_level}";
        txtCompleteHotelName.SetTextI18n("complete_hotel_name", "HOTEL_NAME", HotelUtils.GetHotelNameI18n(Previous?.hotel_id ?? 1));
        downloadRoot.Active = missing;
        unlockRoot.Active = open && !complete;
        completeRoot.Active = complete;
        lockRoot.Active = !missing && !open;
        imgHotelLock.Active = !open;
        currentBG.Active = mapData.hotel_id == GamePlayManager.currentHotel;
        normalBG.Active = !currentBG.Active;
        // The percentage is not known here, so a running download shows 0 until its next progress
        // event.
        ShowProgress(IsDownloading, 0);
        HotelUtils.ShowIcon(imgHotel, mapData);
        reward.Node.Active = open;
        if (open) reward.Show(mapData.hotel_id);
    }

    /// <summary>A hotel opens when the one before it is completed and its package is here.</summary>
    void UnlockIfDue()
    {
        // An unknown previous hotel never counts as completed, so such a card stays locked.
        if (Record.UnLock != 0 || IsMissing || !HotelDataManager.IsCompleteAllLevel(Previous)) return;
        Record.UnLock = 1;
        // A claim time that is already recorded is kept instead of being started over.
        if (Record.TimeReward == "") reward.Restart(mapData.hotel_id);
    }

    void OnClickBtnChoose()
    {
        if (IsDownloading) return;
        // A tap on the card acts for the button that is visible. Claiming is asked first because
        // the reward can show beside the unlocked or completed state. ActiveInTree matters since
        // ShowProgress leaves btnDownload active even when downloadRoot is hidden.
        if (reward.btnClaim.Node.ActiveInTree) OnClickBtnClaim();
        else if (btnDownload.Node.ActiveInTree) OnClickBtnDownload();
        else if (btnUnlock.Node.ActiveInTree) OnClickBtnUnlock();
        else Enter();
    }

    void Enter()
    {
        controller.OnHide();
        MapController.Instance?.OnChooseHotel(mapData.hotel_id, mapData.region_id, null);
    }

    void OnClickBtnUnlock()
    {
        // The previous hotel may have been completed since the card was drawn, so the rule is
        // checked again before the player is turned down.
        UnlockIfDue();
        if (Record.UnLock != 0) UpdateUi();
        else UIUtils.ShowMsgBox(new()
        {
            title = "complete_all_level_to_unlock_title",
            message = "complete_all_level_to_unlock",
            yesText = "OK",
            msgI18n_params = new() { ["LEVEL"] = $"{Previous?.total_level}" },
        });
    }

    public void OnClickBtnClaim()
    {
        // Comes before the claim, so that the top bar already shows this hotel's purse when the
        // coins arrive.
        controller.ShowCoinsOf(mapData.hotel_id);
        reward.Claim(mapData.hotel_id);
    }

    /// <summary>False when nothing can be fetched.</summary>
    public bool OnClickBtnDownload()
    {
        if (!UIUtils.RequireInternet()) return false;
        if (BundleGamePlayManager.GetModelDownload(mapData.hotel_id) is not { } package)
        {
            Log.Error("config is NULL");
            return false;
        }
        // Swaps the button for the bar at once, without waiting for the first progress event.
        ShowProgress(true, 0);
        BundleGamePlayManager.Download(package);
        controller.CheckLockScrollView(mapData.hotel_id);
        return true;
    }

    /// <summary>
    /// Takes percent from 0 to 100. The text cuts off the fraction while the bar keeps it: 42.9
    /// reads 42% and fills 0.429.
    /// </summary>
    void ShowProgress(bool downloading, float percent)
    {
        (btnDownload.Node.Active, imgDownloadBg.Active) = (!downloading, downloading);
        txtDownloadProgress.Text = $"{(int)percent}%";
        imgDownloadProgress.Fill = percent / 100;
    }

    void OnDownloading(BundleDownloadingEvent e)
    {
        if (e.hotel_id == mapData.hotel_id) ShowProgress(true, e.progress);
    }

    void OnDownloadCompleted(BundleDownloadCompleted e)
    {
        if (e.hotel_id != mapData.hotel_id) return;
        controller.UnlockScrollView();
        controller.CloseDownloadBox();
        // Must precede CheckTutMap2, since it may unlock the hotel that has just arrived, and that
        // check gives up while hotel 2 is locked.
        UpdateUi();
        Effects.Show("star", imgHotel.Node);
        controller.CheckTutMap2(e.hotel_id);
    }

    void OnNetworkState(NetworkState state)
    {
        // A network change names no hotel, so each card asks about its own download. Several may
        // report; the controller shows one message at a time.
        if (state != NetworkState.NetVerified && IsDownloading) controller.ShowNetWorkError();
    }

    void OnDownloadError(BundleDownloadError e)
    {
        if (e.hotel_id != mapData.hotel_id) return;
        controller.UnlockScrollView();
        controller.ShowNetWorkError();
        UpdateUi();
    }
}
