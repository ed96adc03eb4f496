/// <summary>Where the "Go" button of an achievement leads.</summary>
public enum GoButtonAction { PLAY_POPUP, UPGRADE_POPUP, WATCH_ADS_POPUP, SHOP_POPUP, FASHION_POPUP, MINIGAME_POPUP, MINIGAME_SHOP_POPUP }
