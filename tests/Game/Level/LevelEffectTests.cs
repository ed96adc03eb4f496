/*
 * Checks the small effects that rise when a guest pays, thanks or leaves candy, and the
 * introduction of new things at the start of a level. Effects are made through
 * EffectManager.CreatAnim and then read back as the EffectItem nodes below the manager, so the
 * tests see which are reused, how they fade and where they stand.
 */
using GamePlay;

namespace Lobbyhop.Tests;

public class LevelEffectTests
{
    [Fact]
    public void Each_payment_has_an_effect_of_its_own_which_is_used_again()
    {
        using var game = new HotelGame();
        GamePlayManager.boostData.doubleIncome = true;
        Pay(25);
        Pay(10);
        game.Run(2);
        Pay(7);

        // Income is doubled, so 10 shows as +20 and 7 as +14. Two items remain for three payments:
        // the last one took over the item that had shown the 25.
        Assert.Equal(["+14", "+20"], game.Stage.Find<EffectManager>()!.Node.GetAllBelow<EffectItem>().Select(e => e.txtNum!.Text));

        static void Pay(int coins) => EffectManager.Instance!.CreatAnim(EffectType.AddCoin, default, coins);
    }

    [Fact]
    public void What_does_not_fly_away_fades()
    {
        using var game = new HotelGame();
        foreach (var type in new[] { EffectType.AddCoin, EffectType.AddLike, EffectType.AddSmile, EffectType.ThankYou, EffectType.AddCandy })
            EffectManager.Instance!.CreatAnim(type, default, 2);
        // Holds the last opacity seen while an effect was active. Starting at 1 makes an effect
        // that vanishes without fading fail the check below.
        var shown = EffectManager.Instance!.Node.GetAllBelow<EffectItem>().ToDictionary(static e => e, static _ => 1f);
        game.Run(2, () =>
        {
            foreach (var effect in shown.Keys.Where(static e => e.Node.Active)) shown[effect] = effect.root.Opacity;
        });
        Assert.Equal(5, shown.Count);
        Assert.All(shown, static last => Assert.Equal((false, true), (last.Key.Node.Active, last.Value < .3f)));
    }

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3), InlineData(5)]
    public void A_check_in_is_celebrated_beside_the_receptionist_with_the_candy_below_the_coins(int hotel)
    {
        using var game = new HotelGame(level: 2, hotel: hotel);
        game.Level.StartLevel();
        game.Until(() => game.Guests.GetFirstCusCheckIn("CheckIn") != null, "the first guest's order");
        var order = game.Guests.GetFirstCusCheckIn("CheckIn")!.bubble.Node.WorldPosition;
        foreach (var type in new[] { EffectType.ThankYou, EffectType.AddCoin, EffectType.AddCandy })
            EffectManager.Instance!.CreatAnim(type, order, 2);
        var shown = EffectManager.Instance!.Node.GetAllBelow<EffectItem>().ToDictionary(static e => e.fxType, static e => e.root);

        Assert.True(Math.Abs(shown[EffectType.ThankYou].WorldPosition.X - ReceptionistController.Instance!.Node.WorldPosition.X) > 2);
        // Measured in each frame of the second, so the candy has to keep its distance below the
        // coins while both move.
        game.Run(1, () => Assert.InRange(shown[EffectType.AddCoin].WorldPosition.Y - shown[EffectType.AddCandy].WorldPosition.Y, .6f, 1));
    }

    [Fact]
    public void A_new_thing_introduces_itself_once_and_again_when_it_is_better()
    {
        using var game = new HotelGame(level: 3);
        Assert.Equal([true, false], [Introduces(), Introduces()]);
        // Saving the thing at level 2 makes it new once more: the next call introduces it, the one
        // after does not.
        DataManager.Get().GetDataUpgrade(1).SaveModel(new() { id = 2, level = 2, claim_dv = 1 });
        Assert.Equal([true, false], [Introduces(), Introduces()]);

        static bool Introduces() => UnlockAnimController.Instance!.OnStartLevel();
    }
}
