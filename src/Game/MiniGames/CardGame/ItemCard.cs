/*
 * Shows one card that tells its owner of clicks and changes sides only when the owner calls for
 * it. Init must come first, since the face's picture is found by cardId. ShowCardId and HideCardId
 * share Turn, while HideCard fades the node and leaves isShow as it was.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace CardGame;

public sealed class ItemCard : Component
{
    const string Back = "games/CardGame/back";
    const float QuarterTurn = .02f, FadeSeconds = .1f;

    public Image imgCard = null!;

    Tween? turning;

    /// <summary>The number of its face, which one other card has too.</summary>
    public int cardId { get; private set; }

    /// <summary>Face up, or matched and gone.</summary>
    public bool isShow { get; private set; }

    public void Init(int face, Action<ItemCard> onClick)
    {
        cardId = face;
        Node.Active = true;
        Get<Button>()!.AddListener(() => onClick(this));
    }

    public void ShowCardId() => Turn(up: true);
    public void HideCardId() => Turn(up: false);

    public void HideCard()
    {
        Node.FadeTo(0, FadeSeconds);
        Effects.Show("star", Node.WorldPosition, Layer.LinkDot);
    }

    void Turn(bool up)
    {
        isShow = up;
        // An unfinished turn is stopped first, or two sequences would scale the same node and swap
        // its picture.
        turning?.Kill();
        var side = imgCard.Node;
        // The picture changes at zero width, where the swap can't be seen.
        turning = side.Sequence()
            .Append(side.ScaleTo(Vector2.UnitY, QuarterTurn))
            .Call(() => imgCard.Picture = up ? "games/CardGame/faces/" + cardId : Back)
            .Append(side.ScaleTo(1, QuarterTurn));
    }
}
