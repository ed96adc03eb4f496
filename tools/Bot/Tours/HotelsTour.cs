namespace Lobbyhop.Bot;

/// <summary>The desert and the city: the map with what was bought, the upgrades, and a busy level with its help cards.</summary>
sealed class HotelsTour : Tour
{
    protected override void Play()
    {
        Visit(hotel: 3, level: 20);
        Visit(hotel: 4, level: 20);
    }

    void Visit(int hotel, int level)
    {
        Begin(new() { Hotel = hotel, Won = level - 1, Upgraded = true });
        Picture($"map{hotel}");
        Game.Open("UIUpgrade");
        Picture($"upgrades{hotel}");
        Game.ClearMap();

        Game.EnterLevel();
        foreach (int guests in new[] { 6, 8, 10 })
        {
            Game.PlayLevel(reaction: .5f, until: () => GamePlayManager.dataCount.num_cus >= guests);
            Picture($"level{hotel}");
        }
        Tap("btnPause");
        Tap("btnHelp");
        Game.Run(2);
        Picture($"help{hotel}");
        Tap("btnCloseHelp");
        Tap("btnContinue");
        Game.PlayEasyLevel();
        Game.WaitFor<UIGameWin>();
        Expect(level, DataManager.Get().GetHotelLevel(hotel));
    }
}
