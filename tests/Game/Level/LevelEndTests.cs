/*
 * Plays a level through start, loss, retry, win and the next start, and records each distinct
 * state that reaches the preferences file. Play lets time pass and calls Look in each frame, then
 * saves and looks once more. Look appends to saved when the values differ from the last entry, so
 * the list at the end is the history of the disk.
 */
using GamePlay;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Tests;

/// <summary>What is on the disk while levels end one way after the other: a killed game goes on from there.</summary>
public sealed class LevelEndTests : IDisposable
{
    /// <summary>
    /// The test class is created anew for each test, so the folder is too; Dispose removes it after
    /// the game has been disposed.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    readonly List<(int Hearts, int Shoes, int Coins, int Level)> saved = [];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Each_end_is_saved_whole_or_not_at_all()
    {
        using var game = new HotelGame(level: 11, won: 10, data: folder);
        _ = GameManager.Instance;
        CurrencyManager.SetBooster(BoostType.SuperStaff, 3);
        Play(game);
        game.Level.StartLevel();
        Play(game);

        game.Lose();
        Play(game);
        PickShoes(game);
        Popup<UIGameLose>(UIConstants.UIGameLose).btnPlay.Click();
        Play(game);

        GamePlayManager.dataCount.gold = 70;
        game.Level.HandleGameWin();
        Play(game);
        Popup<UIGameWin>(UIConstants.UIGameWin).Release();
        PopupManager.Instance.OpenPopup(UIConstants.UILevelGoal,
            popup => ((LevelGoalController)popup).Init(GamePlayDataManager.Instance.GetLevelData(12), 12, -1));
        Play(game);
        PickShoes(game);
        Popup<LevelGoalController>(UIConstants.UILevelGoal).OnClickBtnPlay();
        Play(game);
        game.Stage.Quit();
        Look(game);

        // The win may pay more than the 70 set above, so the exact sum is taken from the last
        // entry and must be the same in the entries before it.
        int coins = saved[^1].Coins;
        Assert.True(coins >= 70);
        // Coins and level change in one entry: 70 coins with level 10 still on the disk would be a
        // win saved by half.
        Assert.Equal([(5, 3, 0, 10), (4, 3, 0, 10), (4, 2, 0, 10), (4, 2, coins, 11), (4, 1, coins, 11), (3, 1, coins, 11)], saved);
    }

    static T Popup<T>(string name) where T : UIPopup => (T)PopupManager.Instance.GetActivePopup(name)!;
    static void PickShoes(HotelGame game) =>
        game.Stage.FindAll<BoosterButton>().First(b => b.type == BoostType.SuperStaff).btnUse.actionClick!();

    void Play(HotelGame game)
    {
        game.Run(6, () => Look(game));
        game.Stage.Preferences.Save();
        Look(game);
    }

    void Look(HotelGame game)
    {
        game.Stage.Preferences.Finish();
        string file = Path.Combine(folder, "preferences.json");
        if (!File.Exists(file)) return;
        var values = JObject.Parse(File.ReadAllText(file))["Game"]!;
        // Until both records are on the disk there is nothing to compare, so the state is skipped.
        if (values["cr_i"] is not { } purse || values["hot_1_i"] is not { } hotel) return;
        var (owned, house) = (JObject.Parse((string)purse!), JObject.Parse((string)hotel!));
        // Each record is JSON kept as a string inside the JSON file. A missing key falls back to
        // the value given here, such as 5 hearts.
        var now = ((int?)owned["heart"] ?? 5, (int?)owned["spstaff"] ?? 3, (int?)house["pc"] ?? 0, (int?)house["lvl"] ?? 0);
        if (saved.Count == 0 || saved[^1] != now) saved.Add(now);
    }
}
