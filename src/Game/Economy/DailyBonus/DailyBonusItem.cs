/*
 * Draws one day's card and reports a tap on it. Init takes the day and the claimable day, fills
 * the texts, pictures and rewards, and then starts the entrance. Only today's card can be tapped,
 * and it goes on to pulse once its entrance is over.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The card of one day.</summary>
public sealed class DailyBonusItem : Component
{
    /// <summary>
    /// One beat takes 1.6 seconds and ends at scale 1, where the next begins after a second's rest,
    /// so the loop has no jump.
    /// </summary>
    static readonly (float Scale, float Seconds)[] pulse =
        [(1.08f, .6f), (.9f, .5f), (1.02f, .1f), (.98f, .1f), (1.01f, .1f), (.99f, .1f), (1, .1f)];

    public Node root = null!;
    public Label txtDay = null!;
    public Image imgIconBig = null!, imgBg = null!;
    public Button btnClaim = null!;
    public RewardItem reward1 = null!, reward2 = null!;

    /// <summary>The last day's card has no tick and keeps its picture.</summary>
    public Node? imgCheck;
    public string spriteBgToday = "";

    public DailyBonusData data { get; private set; } = null!;

    public void Init(DailyBonusData day, int claimableDay, float timeDelayShow, Action<DailyBonusItem> onClaim)
    {
        data = day;
        bool today = day.id == claimableDay;
        txtDay.Text = today ? I18nExtension.GetTextI18n("DailyBonus/today") : I18nExtension.GetTextI18n("DailyBonus/day") + day.id;
        if (today && spriteBgToday != "") imgBg.Picture = spriteBgToday;
        imgIconBig.Picture = day.icon;
        // With day 3 claimable, days 1 and 2 get the tick.
        imgCheck?.Active = day.id < claimableDay;
        Show(reward1, day.reward[0]);
        // A day needs at least one reward; without a second one its cell is hidden.
        Show(reward2, day.reward.ElementAtOrDefault(1));
        btnClaim.Interactable = today;
        btnClaim.AddListener(() => onClaim(this));
        PlayShowAnim(timeDelayShow, today);
    }

    static void Show(RewardItem cell, GameRewardItem? reward)
    {
        cell.Node.Active = reward != null;
        if (reward == null) return;
        cell.SetData(reward);
        cell.txtNumber.Text = reward.number.ToString();
    }

    void PlayShowAnim(float delay, bool today)
    {
        // Hidden and shrunk first, so that nothing of the card is seen until its delay is over.
        root.Active = false;
        root.Scale = new(.6f);
        var entrance = Node.Sequence().Wait(delay).Call(() => root.Active = true)
            .Append(root.ScaleTo(1.05f, .2f)).Append(root.ScaleTo(.98f, .2f)).Append(root.ScaleTo(1, .2f));
        if (today) entrance.Then(StartScale);
    }

    void StartScale()
    {
        var beat = Node.Sequence();
        foreach (var (scale, seconds) in pulse) beat.Append(root.ScaleTo(scale, seconds));
        beat.Wait(1).Repeated();
    }
}
