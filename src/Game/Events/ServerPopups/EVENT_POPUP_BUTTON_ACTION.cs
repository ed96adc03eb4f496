/// <summary>
/// Selects what a click on an EventPopupButton does; NONE matches no case there.
/// </summary>
public enum EVENT_POPUP_BUTTON_ACTION
{
    NONE = 0,
    BUY_IAP = 1,
    OPEN_SHOP = 2,
    OPEN_URL = 3,
    CLAIM_REWARD = 4,
    CLOSE_POPUP = 5,
    CALL_BACK = 6,
    OPEN_POPUP = 7,
    OPEN_SHOP_SALE_PACK = 8,
}
