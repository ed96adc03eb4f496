/// <summary>What a mail does beyond being read. The members are named as on the wire.</summary>
public sealed class EmailExtendData
{
    public EMAIL_EXTEND_ACTION action;
    public string web_url = "";

    /// <summary>Terms for the action button; the second wins.</summary>
    public string button_text = "", button_key_multi = "";
    public List<int> list_hotel_ids = [];

    /// <summary>1: a command that is never listed and runs while the mail is unread.</summary>
    public int hide;

    // -1 leaves the saved value.
    public int set_total_buy_iap = -1;
    public float set_total_money_spent = -1;

    public void Execute()
    {
        var currency = DataManager.Get().currency;
        switch (action)
        {
            case EMAIL_EXTEND_ACTION.DOWNLOAD_REST:
                BundleGamePlayManager.SetListHotelNeedDownLoad(list_hotel_ids);
                BundleGamePlayManager.StartDownloadListHotel();
                break;
            case EMAIL_EXTEND_ACTION.DISABLE_INTER_ADS:
                currency.DisableInterAds = 1;
                break;
            case EMAIL_EXTEND_ACTION.SET_IAP_COUNT_SPENT:
                if (set_total_buy_iap != -1) currency.TotalBuyIAP = set_total_buy_iap;
                if (set_total_money_spent != -1) currency.TotalMoneySpent = set_total_money_spent;
                break;
        }
    }
}
