/*
 * Init fills the popup from a hotel's row and keeps its rewards until the claim button passes that
 * same list to a reward box.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Lists the welcome gifts of a hotel and hands them over in a reward box.</summary>
public sealed class UIRewardHotel : UIPopup
{
    List<GameRewardItem> rewards = [];

    public Button btnClaim = null!;
    public Label txtTitle = null!, txtContent = null!;
    public Image imgHotel = null!;
    public RewardList rewardRoot = null!;

    protected override void InitEvents() => btnClaim.AddListener(OnClickBtnClaim);

    public void Init(MapData hotel)
    {
        // A row without rewards gives an empty list, and the claim button still opens a box.
        rewards = hotel.rewards ?? [];
        rewardRoot.Show(rewards);
        HotelUtils.ShowIcon(imgHotel, hotel);
        string name = HotelUtils.GetHotelNameI18n(hotel.hotel_id);
        txtTitle.SetTextI18n("reward_hotel_title", "HOTEL_NAME", name);
        txtContent.SetTextI18n("reward_hotel_content", "HOTEL_NAME", name);
    }

    /// <summary>
    /// The tap itself does not close this popup; the box does so through onClaim.
    /// </summary>
    void OnClickBtnClaim() => UIUtils.CreatRewardBox(new() { rewards = rewards, onClaim = OnClickBtnClose });
}
