/// <summary>Who opened an offer: the map or the player.</summary>
public enum POPUP_SHOW_TYPE { AUTO_POP, CLICK_OPEN }
