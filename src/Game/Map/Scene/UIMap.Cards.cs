using Decorate;
using Lobbyhop.Host.Drawing;

// Cards for decorating: how many the next level gives, and how won ones reach the top bar.
public sealed partial class UIMap
{
    const float FlightSeconds = .5f, ArcHeight = .3f;

    public Node cardDecoBadge = null!, cardDecoAnim = null!;
    public Label txtNumCardDeco = null!;

    /// <summary>A won card is on its way.</summary>
    public bool isPlayAnimAddCard { get; private set; }

    void ShowCards(int cards)
    {
        cardDecoBadge.Active = cards > 0 && !DecorateManager.cacheDecorateFull;
        txtNumCardDeco.Text = $"x{cards}";
    }

    /// <summary>Leaves the touch blocker to the caller: a star may still be flying when the card lands.</summary>
    public void PlayAnimAddCardDeco(Action? onFinish)
    {
        var bar = TopBarManager.Instance.topBarController!;
        isPlayAnimAddCard = cardDecoAnim.Active = true;
        var home = cardDecoAnim.At;
        cardDecoAnim.ThrowWorldTo(bar.GetCardDecoPos(), ArcHeight, FlightSeconds).Then(() =>
        {
            onFinish?.Invoke();
            EventManager.Fire(new CardDecoChangeEvent());
            cardDecoAnim.Active = isPlayAnimAddCard = false;
            cardDecoAnim.At = home;
            bar.ZoomCardDecoTopbar();
        });
    }
}
