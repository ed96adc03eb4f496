/*
 * Plays a rewarded film on a stage, closing it early or letting it run out, and checks that the
 * callback comes once with the right answer.
 */
using Lobbyhop.Host.Interface;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

public class LocalAdsTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_who_sees_the_film_to_its_end_is_rewarded(bool closed)
    {
        using var stage = new Stage(new StageOptions { Ads = new LocalAds() });
        var ads = AllAdsManager.Instance;
        List<bool> ends = [];
        ads.ShowRewardedVideo(ends.Add, "test");
        Assert.False(ads.IsCanShowRewardedVideo());
        // After two seconds no result may have come; six more must be enough for the end.
        for (int i = 0; i < 20; i++) stage.Frame(.1);
        Assert.Empty(ends);
        if (closed) stage.Lasting.Find("btnClose")!.Get<Button>()!.Click();
        for (int i = 0; i < 60; i++) stage.Frame(.1);

        Assert.Equal([!closed], ends);
        Assert.True(ads.IsCanShowRewardedVideo());
    }
}
