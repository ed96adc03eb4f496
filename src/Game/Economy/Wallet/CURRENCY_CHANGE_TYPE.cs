/// <summary>How boosters were come by.</summary>
public enum CURRENCY_CHANGE_TYPE { EARN = 0, PURCHASE = 1, CONVERT_CARD = 2 }
