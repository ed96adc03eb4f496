/*
 * Opens the upgrade screen and keeps a red dot in step with what can be bought. Whether the button
 * is shown is decided in OnCreate, which then subscribes to upgrade, map, coin and gem events.
 * Their handlers lead to UpdateRedDot, which works the state out anew for the current hotel and
 * takes nothing from the event.
 */
using GamePlay;
using Lobbyhop.Host.Interface;

/// <summary>The way to the upgrades, with a dot while the player can buy one.</summary>
public sealed class UpgradeBtnController : Component
{
    /// <summary>
    /// Stays set after a tap, so it runs on later taps too until it is replaced.
    /// </summary>
    Action? onClick;

    public Button btnUpgrade = null!;
    public Node redDot = null!;

    protected override void OnCreate()
    {
        btnUpgrade.AddListener(Open);
        Node.Active = GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.upgradeUnlock);
        this.ListenUntilDestroyed<UpgradeItemEvent>(OnUpgrade);
        this.ListenUntilDestroyed<OnMapChangeEvent>(OnMapChange);
        this.ListenUntilDestroyed<CoinChangeEvent>(OnCoinChange);
        this.ListenUntilDestroyed<GemChangeEvent>(OnGemChange);
        // The events tell only of changes, so the first state is set here.
        UpdateRedDot();
    }

    /// <summary>One more thing to do once the screen is open.</summary>
    public void SetActionOnClick(Action action) => onClick = action;

    void Open()
    {
        UIUtils.OpenUpgrade();
        onClick?.Invoke();
    }

    void OnUpgrade(UpgradeItemEvent e) => UpdateRedDot();
    void OnMapChange(OnMapChangeEvent e) => UpdateRedDot();
    void OnCoinChange(CoinChangeEvent e) => UpdateRedDot();
    void OnGemChange(GemChangeEvent e) => UpdateRedDot();

    void UpdateRedDot()
    {
        int hotel = GamePlayManager.currentHotel;
        redDot.Active = UpgradeUtils.CanMakeUpgrade(hotel, checkEnoughCoinGem: true)
            && !UpgradeUtils.IsFullUpgrade(hotel, checkDeliveryTime: true);
    }
}
