/*
 * Starts a video from a tap on either the chest or its button, then plays the opening and raises
 * Opened, on which UIBubbleAds gives the reward.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The lucky chest, which a video opens once.</summary>
public sealed class BoxAdsItem : Component
{
    public Button btnWatch = null!, btnBox = null!;
    public Image imgChest = null!;

    public event Action? Opened;

    protected override void OnCreate()
    {
        btnWatch.AddListener(OnClickBtnWatch);
        btnBox.AddListener(OnClickBtnWatch);
    }

    void OnClickBtnWatch() => UIUtils.WatchVideo(btnWatch.Node, "BubbleAdsMap", WatchAdsPlace.lucky_box, () =>
    {
        // Without a living chest only the animation is skipped; Opened is still raised, so the
        // reward is not lost.
        if (Alive) PlayOpening();
        Opened?.Invoke();
    }, "ClickWatchAdsBubbleMap");

    void PlayOpening()
    {
        btnBox.Node.Active = false;
        btnWatch.Interactable = false;
        var chest = imgChest.Node;
        var opening = Node.Sequence();
        // Three swings take .42 s; with .05 s to straighten and .2 s to squash, the picture
        // changes at .67 s.
        for (int i = 0; i < 3; i++) opening.Append(chest.TurnTo(6, .07f)).Append(chest.TurnTo(-6, .07f));
        opening.Append(chest.TurnTo(0, .05f)).Append(chest.ScaleTo(new Vector2(1.12f, .85f), .2f))
            .Call(() => imgChest.Picture = "ad_chest_open").Append(chest.ScaleTo(1, .25f).Eased(Ease.OutBack));
    }
}
