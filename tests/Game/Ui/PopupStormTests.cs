/*
 * Opens popups at random, many of them from the callbacks of others, while tapping all over the
 * view, and then checks that nothing is left. After the storm the remaining windows are closed in
 * rounds until only the top bar remains. The log, the canvas, the PopupManager and the event
 * listeners must then be as they were at the start. The seed goes to both the game and the random
 * numbers, so a failing run can be repeated.
 */
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

/// <summary>A child with ten fingers.</summary>
public sealed class PopupStormTests
{
    static readonly string[] plain = [UIConstants.UIComingSoon, UIConstants.UILanguage, UIConstants.UIBuyHeart];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Popups_opened_nested_chained_and_tapped_at_speed_leave_nothing_behind(int seed)
    {
        using var game = new InterfaceGame(seed);
        game.Ads.HasVideo = true;
        CurrencyManager.SetGem(1000);
        // Counted before the first popup opens, to be compared with the count at the end.
        int listeners = EventManager.Instance.ListenerCount, opened = 0;
        var random = new Random(seed);

        void OpenSomething()
        {
            // Callbacks may open further popups, so the limit of 400 makes sure that the clearing
            // loop below can come to an end.
            if (++opened > 400) return;
            // One popup in three passes this method on as its callback, which makes chains of any
            // length up to the limit.
            Action? next = random.Next(3) == 0 ? OpenSomething : null;
            // Cases 0 to 3 have one chance in six each, and the plain popups take the two that
            // remain.
            switch (random.Next(6))
            {
                case 0: UIUtils.ShowMsgBox(new() { yesText = "OK", noText = "leave", chooseYes = next, chooseNo = next, chooseOutside = next, chooseClose = next }); break;
                case 1: UIUtils.ShowLoadIndicator(random.NextSingle(), next, random.Next(2).ToString()); break;
                case 2: UIUtils.CreatRewardBox(new() { rewards = [new(RewardType.Gem, 1), new(RewardType.Coin, 5)], onClaim = next }); break;
                case 3: TipText.Create(null, TipDirection.Up, "no_internet", next); break;
                default:
                    PopupManager.Instance.OpenPopup(plain[random.Next(plain.Length)], hideCallBack: next,
                    suffixName: random.Next(2).ToString()); break;
            }
        }

        for (int i = 0; i < 1500; i++)
        {
            if (random.Next(6) == 0) OpenSomething();
            if (random.Next(100) == 0) PopupManager.Instance.CloseAllPopups();
            // Covers a view of 1280 by 720 around its middle, so taps also land beside the popups
            // and on the top bar.
            game.Tap(new Vector2(random.Next(-640, 640), random.Next(-360, 360)));
        }
        // Closing can open the next popup of a chain, so one round is not enough; the 100 rounds
        // keep a popup that will not close from hanging the test.
        for (int i = 0; i < 100 && game.Canvas.Children.Count > 1; i++)
        {
            // The array is a copy, needed because closing changes the tree that is being walked.
            foreach (var popup in game.Canvas.GetAllBelow<UIPopup>().ToArray()) popup.OnClickBtnClose();
            foreach (var box in game.Canvas.GetAllBelow<UIGameReward>().ToArray()) box.btnClaim.Click();
            game.Run(1);
        }

        Assert.Empty(LoggedErrors.Take());
        Assert.Equal(["UITopBar"], game.Canvas.Children.Select(c => c.Name));
        Assert.True(PopupManager.Instance.IsNoActivePopup());
        Assert.All(UIConstants.All,
            name => Assert.Null(PopupManager.Instance.GetActivePopup(name) ?? PopupManager.Instance.GetActivePopup(name + "0")));
        // CleanUp comes before the count, so that listeners whose owners are gone are not held
        // against the popups.
        EventManager.Instance.CleanUp();
        Assert.Equal(listeners, EventManager.Instance.ListenerCount);
    }
}
