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

        Assert.Equal(["+14", "+20"], game.Stage.Find<EffectManager>()!.Node.GetAllBelow<EffectItem>().Select(e => e.txtNum!.Text));

        static void Pay(int coins) => EffectManager.Instance!.CreatAnim(EffectType.AddCoin, default, coins);
    }

    [Fact]
    public void A_new_thing_introduces_itself_once_and_again_when_it_is_better()
    {
        using var game = new HotelGame(level: 3);
        Assert.Equal([true, false], [Introduces(), Introduces()]);
        DataManager.Get().GetDataUpgrade(1).SaveModel(new() { id = 2, level = 2, claim_dv = 1 });
        Assert.Equal([true, false], [Introduces(), Introduces()]);

        static bool Introduces() => UnlockAnimController.Instance!.OnStartLevel();
    }
}
