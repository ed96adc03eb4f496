/*
 * Sets up a game on a content folder of its own, with a clock that stands still until Wait or the
 * test moves it, and with analytics collected in Reports. The constructor writes the files and
 * hooks up the analytics before it creates the stage, then fills in the tables. Tests unlock
 * hotels, let time pass, and compare the saved data, reports and event counts.
 */
using Lobbyhop.Host.Device;

namespace Lobbyhop.Tests;

/// <summary>A new player's game without a window, whose clock and tables a test sets.</summary>
sealed class EconomyGame : IDisposable
{
    readonly string content = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    readonly Stage stage;

    public EconomyGame(string? upgrades = null)
    {
        if (upgrades != null) Bring("hotels/hotel1/UpgradeConfig.json", upgrades);
        Bring("hotels/hotel2/DataFile.json", """{ "1": { "num_cus": 1 } }""");
        var analytics = new HeadlessAnalytics();
        // The parameters are copied into a new dictionary, so a report stays as it was when sent.
        analytics.Tracked += (name, parameters) => Reports.Add((name, new(parameters)));
        stage = new Stage(new StageOptions { Content = [content], DeviceTime = () => Now, Analytics = analytics });
        // These rows are added to the map's list, while the booster list below is replaced: the
        // rocket, from level 6 of hotel 1, is then its sole entry.
        for (int id = 1; id <= 3; id++) TableManager.Instance.tableMap.datas.Add(new() { hotel_id = id, region_id = 1, total_level = 40 });
        TableManager.Instance.tableBooster.datas = [new() { type = (int)BoostType.Rocket, hotelId = 1, unlockAtLvl = 6 }];
    }

    /// <summary>On a day around which no country changes its clocks: many rules go by them.</summary>
    public DateTime Now { get; set; } = new(2026, 2, 7, 12, 0, 0, DateTimeKind.Local);
    public List<(string Name, Dictionary<string, object> Parameters)> Reports { get; } = [];
    public TableGlobal Rules => TableManager.Instance.tableGlobal;
    /// <summary>
    /// The constructor sets no notifications, so the cast relies on the option's default being the
    /// headless kind.
    /// </summary>
    public HeadlessNotifications Notifications => (HeadlessNotifications)stage.Options.Notifications;

    void Bring(string path, string text)
    {
        string file = Path.Combine(content, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    public void Wait(double seconds)
    {
        // The clock moves first, so the frame already sees the new time. However long the wait, it
        // is a single frame: Wait(3600) makes one of an hour.
        Now = Now.AddSeconds(seconds);
        stage.Frame(seconds);
    }

    /// <summary>
    /// Sets the level as well: without a second argument it goes back to 0.
    /// </summary>
    public void Unlock(int hotel, int level = 0) => (Hotel(hotel).UnLock, Hotel(hotel).Level) = (1, level);
    public DataHotel Hotel(int id) => DataManager.Get().GetDataHotel(id);

    /// <summary>Counts an event from now on.</summary>
    public Func<int> Count<T>() where T : struct
    {
        int heard = 0;
        EventManager.Subscribe<T>(null, _ => heard++);
        // The returned function reads the shared counter, so it gives the number heard up to the
        // moment it is called.
        return () => heard;
    }

    public void Dispose()
    {
        stage.Dispose();
        Directory.Delete(content, recursive: true);
    }
}
