using GamePlay;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Interface;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>The map of a player who has come some way, without a window.</summary>
sealed class MapGame : IDisposable
{
    /// <param name="level">Levels that the player has won; none: what <paramref name="data"/> says.</param>
    /// <param name="data">Where the player's data lies; otherwise nothing is saved.</param>
    public MapGame(int? level = 1, string? data = null)
    {
        Stage = new Stage(new StageOptions
        {
            Content = Content.OfProgram,
            DeviceTime = () => Now,
            Seed = 1,
            Ads = new HeadlessAds { HasVideo = data != null },
            DataFolder = data,
        });
        TableManager.Instance.Init();
        TableManager.Instance.tableAds.adsConfig.need_show_cmp = 0;
        IAPManager.Instance.InitProductPrice();
        GamePlayDataManager.Instance.GetGeneralData();
        Stage.Layouts.Make("Level/World", Stage.Lasting);
        if (level is not { } won) return;
        HotelDataManager.SetUnlockHotel1();
        Hotel(1).Level = won;
        foreach (var row in TableManager.Instance.tableTutorialMap.configs) DataManager.Get().tutorial.SetInt(row.save_key, 1);
        UISupport.SetKeyClaimRate();
        LeaveOutOffers();
    }

    /// <summary>They would open before the popups that these tests wait for.</summary>
    static void LeaveOutOffers()
    {
        TableManager.Instance.tableStarterPackConfig.unlock_config.Clear();
        BeginnerPackManager.OnBought();
        foreach (var outfit in TableManager.Instance.tableFashion.GetAll()) DataManager.Get().fashion.AddListFashionShowed(outfit.id);
        PreparedSave.SkipDailyBonus();
        DataManager.Get().common.SetInt(AccountSteps.KeySuggested, 1);
    }

    public Stage Stage { get; }
    public DateTime Now { get; set; } = new(2026, 3, 7, 12, 0, 0, DateTimeKind.Local);
    public MapController Map => MapController.Instance!;
    public static DataHotel Hotel(int id) => DataManager.Get().GetDataHotel(id);

    /// <summary>After every frame.</summary>
    public event Action? FramePassed;

    public static void WinAllLevels(int hotel) => Hotel(hotel).Level = HotelDataManager.GetMapDataById(hotel)!.total_level;

    /// <summary>Mounts the hotel's package, as if it had been downloaded.</summary>
    public void Download(int hotel)
    {
        Stage.Content.Mount(HotelPackages.PackOf(hotel));
        DataManager.Get().download.SetInt(APIManager.KeyOf(hotel), 1);
    }

    /// <summary>Goes to the map and waits for what it shows by itself.</summary>
    public void Arrive(GamePreviousState last = GamePreviousState.None)
    {
        GamePlayManager.previousState = last;
        Enter(SCENE_NAME.MAP);
    }

    public void Enter(string scene)
    {
        var load = Stage.Scenes.Load(scene);
        Frames.Pass(() => Frame(1 / 60.0), () => load.IsDone);
        Run(.2f);
    }

    public void Run(float seconds)
    {
        for (float time = 0; time < seconds; time += 1 / 30f)
        {
            Now = Now.AddSeconds(1 / 30.0);
            Frame(1 / 30.0);
        }
    }

    /// <summary>Until something has happened that also needs other threads.</summary>
    public void RunUntil(Func<bool> happened) => Frames.Pass(() => Run(1 / 30f), happened);

    void Frame(double seconds)
    {
        Stage.Frame(seconds);
        FramePassed?.Invoke();
    }

    public static bool IsOpen(string popup) => PopupManager.Instance.IsActivePopup(popup);

    public void Close(string popup)
    {
        PopupManager.Instance.GetActivePopup(popup)!.OnClickBtnClose();
        Run(.5f);
    }

    /// <summary>Clicks the topmost button of that name.</summary>
    public void Click(string button)
    {
        Stage.FindAll<Button>().Last(b => b.Node.Name == button).Click();
        Run(.5f);
    }

    public void Dispose() => Stage.Dispose();
}
