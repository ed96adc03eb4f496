/*
 * Drives the achievements of a whole game through the static AchievementManager and reads back
 * scores, steps and claims. Each test gets its own WholeGame with two levels won, and ClearMap
 * runs before the test's first step. Scores and claimed steps live in the saved data, so tests set
 * them there, fire the game's events and then ask the manager.
 */
using static AchievementManager;

namespace Lobbyhop.Tests;

public sealed class AchievementTests : IDisposable
{
    readonly WholeGame game = new(new() { Won = 2, Toasts = true });

    public AchievementTests() => game.ClearMap();

    public void Dispose() => game.Dispose();

    static DataAchievement Saved => DataManager.Get().achievement;
    static AchievementData Row(int id) => database.Find(row => row.id == id)!;

    [Fact]
    public void A_loss_keeps_the_reached_steps_of_a_streak_and_a_claim_uses_its_wins_up()
    {
        var streak = Row(IdWinStreak);
        streak.goals = [3, 5, 10];
        // Each step uses up its own goal, so steps add up: 9 wins cover 3 + 5 = 8, and 8 are kept.
        // With the first step claimed the next one costs 5, so 4 wins drop to 0 and 6 drop to 5.
        // With all three claimed nothing is kept.
        foreach (var (claimed, wins, kept) in new[] { (0, 2, 0), (0, 4, 3), (0, 9, 8), (1, 4, 0), (1, 6, 5), (3, 7, 0) })
        {
            Saved.SetClaimStep(IdWinStreak, claimed);
            Saved.SetScore(IdWinStreak, wins);
            GameLoseEvent();
            Assert.Equal((claimed, wins, kept), (claimed, wins, GetScore(streak)));
        }

        Saved.SetClaimStep(IdWinStreak, 0);
        Saved.SetScore(IdWinStreak, 4);
        // The claim takes 3 of the 4 wins. The 1 left is short of the next goal of 5, so the
        // second claim gives null.
        Assert.NotNull(Claim(streak, doubled: false));
        Assert.Null(Claim(streak, doubled: false));
        Assert.Equal((1, 1), (GetStep(streak), GetScore(streak)));
    }

    [Fact]
    public void Upgrades_count_the_delivered_items_at_the_level_of_the_current_step()
    {
        var builder = Row(102);
        var upgrades = DataManager.Get().GetDataUpgrade(1);
        var items = UpgradeManager.GetUpgradeDatas(1)!.data.Where(row => !row.IsHidden).Select(row => row.id).Distinct();
        foreach (int id in items) upgrades.SaveModel(new() { id = id, level = id <= 2 ? 3 : 2 });
        // Item 8 has its level but arrives in a minute, so it is the one item missing from the
        // score. Once it is delivered and the step claimed, the next step counts items at level 3,
        // which are items 1 and 2.
        upgrades.SaveModel(new() { id = 8, level = 2, time_dv = DateTimeUtils.GetStringFormatExact(game.Time.LocalNow.AddMinutes(1)) });
        CheckUpgradeByHotel(1);
        Assert.Equal((builder.maxItemUpgrade - 1, false), (GetScore(builder), CanClaim(builder)));

        game.Leave(TimeSpan.FromMinutes(2));
        EventManager.Fire(new UpgradeItemEvent { id = 8, hotelId = 1, level = 2 });
        Assert.NotNull(Claim(builder, doubled: false));
        Assert.Equal((2, false), (GetScore(builder), CanClaim(builder)));
    }

    [Fact]
    public void A_win_counts_only_the_food_of_its_own_level()
    {
        var food = database.Find(row => row is { type: AchievementType.CountFood, hotelId: 1 })!;
        game.EnterLevel();
        foreach (int servings in new[] { 3, 2 })
        {
            // If the servings of the first level were carried into the second, the total would be
            // 3 + 5 = 8 instead of 5.
            for (int i = 0; i < servings; i++) AddFoodServe(food.triggerFood[0]);
            GameWinEvent(numCoin: 0, numSmile: 0);
            GamePlay.GamePlayManager.Instance!.RefreshLevel();
        }
        Assert.Equal(5, GetScore(food));
    }

    [Fact]
    public void Levels_set_by_the_server_set_the_level_achievement()
    {
        GameUtils.SaveForceHotelData([new() { id = 1, unlock_state = 1, level = 17, coin = -1 }]);
        Assert.Equal(17, GetScore(Row(103)));
    }

    [Theory]
    [InlineData("btnClose", false)]
    [InlineData("btnOutSide", true)]
    public void A_dismissed_toast_dismisses_all_and_only_its_button_ends_the_maps_popups(string way, bool goesOn)
    {
        // Both counts unlock something, so more than one toast is due, and a single tap has to get
        // rid of them all.
        CountUsingBoost(1000);
        CountAddSmileCus(1000);
        SortListAchievement();
        bool wentOn = false;
        QuestSteps.CanAutoAchievementUnlock(() => wentOn = true)();
        game.Run(.5f);

        if (way == "btnOutSide") game.Finger.Tap(new Vector2(0, -100));
        else game.Tap(way);
        game.Run(5);

        SortListAchievement();
        Assert.Equal((goesOn, -1), (wentOn, idRecoment));
        Assert.Empty(game.Popups);
        // The dismissal left no recommendation (-1). A claim followed by a new sort brings this
        // achievement back as the recommended one.
        Claim(Row(IdBoosters), doubled: false);
        SortListAchievement();
        Assert.Equal(IdBoosters, idRecoment);
    }
}
