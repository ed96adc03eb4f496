/// <summary>What the screens of the game want to see on the bar.</summary>
public sealed partial class TopBarManager
{
    /// <summary>
    /// Each call puts one more config on the manager's stack and so needs its own
    /// UpdateTopBarConfig; a popup that uses ShowOnTopBar takes off one config when it closes. The
    /// config is kept with its updateText and is shown again with the same value when the one above
    /// it is taken off.
    /// </summary>
    public void ShowTopBarFull(bool showAddBtn = true, int hotelId = -1, bool updateText = true) =>
        ShowTopBarCustom(new()
        {
            showCoin = true,
            showGem = true,
            showAllBoost = true,
            showAddGem = showAddBtn,
            hotelId = hotelId,
            updateText = updateText,
        });

    public void ShowTopBarFullWithRuby(bool showAddBtn = true, int hotelId = -1, bool updateText = true) =>
        ShowTopBarCustom(new()
        {
            showCoin = true,
            showGem = true,
            showAllBoost = true,
            showRuby = true,
            showAddGem = showAddBtn,
            hotelId = hotelId,
            updateText = updateText,
        });

    /// <summary>
    /// Coins are left out, so no hotel is asked for. While a mini game is playing, HideTopBar takes
    /// one config off by itself before it falls back to the default counters.
    /// </summary>
    public void ShowTopBarMiniGame(bool showAddBtn = true, bool updateText = true) =>
        ShowTopBarCustom(new()
        {
            showGem = true,
            showAllBoost = true,
            showRuby = true,
            showStone = true,
            showAddGem = showAddBtn,
            updateText = updateText,
        });

    /// <summary>
    /// Candy takes the place of ruby and stone on the mini game bar, and the add button for gems
    /// has to be asked for.
    /// </summary>
    public void ShowTopBarIAPHalloween(bool showAddBtn = false, int hotelId = -1, bool updateText = true) =>
        ShowTopBarCustom(new()
        {
            showGem = true,
            showAllBoost = true,
            showCandy = true,
            showAddGem = showAddBtn,
            hotelId = hotelId,
            updateText = updateText,
        });

    public void ShowTopBarCoinGem(bool showAddBtn = true, int hotelId = -1) =>
        ShowTopBarCustom(new() { showCoin = true, showGem = true, showAddGem = showAddBtn, hotelId = hotelId });

    public void ShowTopBarGemBoost(bool showAddBtn = true) =>
        ShowTopBarCustom(new() { showGem = true, showAllBoost = true, showAddGem = showAddBtn });
    public void ShowTopBarFashion(bool showAddBtn = true) =>
        ShowTopBarCustom(new() { showGem = true, showCard = true, showAddGem = showAddBtn, hotelId = -1 });
    public void ShowTopBarDeco(bool showAddBtn = true) =>
        ShowTopBarCustom(new() { showGem = true, showCardDeco = true, showAddGem = showAddBtn });
    public void ShowTopBarGem(bool showAddBtn = false) => ShowTopBarCustom(new() { showGem = true, showAddGem = showAddBtn });
    public void ShowTopBarGemStone(bool showAddBtn = false) =>
        ShowTopBarCustom(new() { showGem = true, showStone = true, showAddGem = showAddBtn });
    /// <summary>
    /// Without gems there is no add button to decide on; -1 stands for the current hotel, as in
    /// ResetDefault.
    /// </summary>
    public void ShowTopBarCoin(int hotelId = -1) => ShowTopBarCustom(new() { showCoin = true, hotelId = hotelId });
}
