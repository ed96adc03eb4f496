using Decorate;
using GamePlay;

/// <summary>The scene between the levels: the current hotel in its landscape, and the screen over it.</summary>
public sealed partial class MapController : SingletonOnce<MapController>
{
    const float SwitchSeconds = 1.2f, ConvertDelay = .5f;

    /// <summary>Where the map screen hangs.</summary>
    public Node uiMapCanvas = null!;
    public WorldMapController worldMapController = null!;

    /// <summary>None when its layout is missing; the map then goes on without it.</summary>
    public UIMap? uiMap { get; private set; }

    protected override void OnRegister() => HotelDataManager.SetUnlockHotel1();

    protected override void OnStart()
    {
        InitCurrentHotel();
        DecorateManager.CacheCheckFullDecorate();
        LoadUIMap();
        var bar = TopBarManager.Instance;
        bar.Init();
        bar.ShowTopBar();
        bar.ResetDefault();
        EventPopupManager.Instance.FetchEventPopupData();
        QuestSteps.OnMapStart();
        EventEndless.APIManager.OnMapStart();
        EventHT.APIManager.OnMapStart();
        UpgradeController.haveTutUpgrade = false;
        if (DecorateManager.CheckNeedShowConvertPopup())
        {
            LeaveToConvertCards();
            return;
        }
        Run(ShowWhatIsDue());
        CheckOpenNewMapAfterChooseData();
    }

    /// <summary>The villa is finished, and the player left it before its spare cards became coins.</summary>
    void LeaveToConvertCards()
    {
        TopBarManager.Instance.HideTopBar();
        uiMap?.ShowPreventTouch();
        Node.After(ConvertDelay, DecorateManager.LoadSceneDecorate);
    }

    void InitCurrentHotel()
    {
        if (GameManager.needOpenNewestMap)
        {
            var newest = HotelDataManager.GetNewestMapDataCanPlay();
            (GamePlayManager.currentHotel, GamePlayManager.currentRegion) = (newest.hotel_id, newest.region_id);
            GameManager.ResetOpenNewestMap();
            GamePlayManager.Instance?.CleanEveryThing();
        }
        ShowHotel();
    }

    /// <summary>The current hotel with its landscape, levels and music.</summary>
    void ShowHotel()
    {
        worldMapController.InitMap(GamePlayManager.currentHotel);
        GamePlayDataManager.Instance.ParseLevelData();
        AudioManager.Instance.PlayMusicMap();
    }

    void LoadUIMap()
    {
        string layout = UIConstants.LayoutOf(UIConstants.UIMap);
        if (!Stage.Layouts.Has(layout))
        {
            Log.Error("uiMapPrefab is NULL");
            return;
        }
        var screen = Stage.Layouts.Make(layout, uiMapCanvas);
        screen.Fill();
        uiMap = screen.Get<UIMap>();
    }

    IEnumerator<Wait> ShowWhatIsDue()
    {
        yield return Wait.EndOfFrame;
        CanAutoPopupList();
    }

    /// <summary>The player has taken over the server's progress: on to its newest hotel, if that is here.</summary>
    public void CheckOpenNewMapAfterChooseData()
    {
        if (!GameEventManager.Instance.chooseServerData) return;
        int newest = HotelDataManager.GetNewestUnlockedHotelId();
        if (newest != GamePlayManager.currentHotel && !HotelDataManager.CanPlayNow(newest)) return;
        GameEventManager.Instance.ResetVari();
        OnChooseHotel(newest, HotelDataManager.GetMapDataById(newest)?.region_id ?? 1, null);
    }

    /// <summary>Every change to another hotel goes this way.</summary>
    public void OnChooseHotel(int hotelId, int regionId, Action? mapChangeCallBack)
    {
        if (hotelId == GamePlayManager.currentHotel) return;
        regionId = HotelDataManager.GetMapDataById(hotelId)?.region_id ?? regionId;
        (GamePlayManager.currentHotel, GamePlayManager.currentRegion) = (hotelId, regionId);
        EventManager.Fire(new OnMapChangeEvent { hotelId = hotelId, regionId = regionId });
        GamePlayManager.Instance?.CleanEveryThing();
        ShowHotel();
        MapCameraController.Instance?.Approach();
        // The new hotel's welcome comes before the first tap.
        uiMap?.ShowPreventTouch();
        Node.After(SwitchSeconds, () =>
        {
            uiMap?.HidePreventTouch();
            mapChangeCallBack?.Invoke();
            OnMapChangeEvent();
        });
    }
}
