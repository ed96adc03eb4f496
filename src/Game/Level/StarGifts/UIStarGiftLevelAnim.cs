/*
 * Runs a bubble through a random wait, a short bounce and a random time on screen. Show only
 * starts the wait, so UIStarGiftBox can call SetData right after it, before anything is seen. Hide
 * stops both waits, and thus also cancels a bubble that has not appeared yet.
 */
using Lobbyhop.Host.Drawing;

/// <summary>A bubble that now and then says how near the next box is.</summary>
public sealed class UIStarGiftLevelAnim : Component
{
    const float Step = .12f;

    public Image imgGiftBox = null!;
    public Label txtContent = null!;

    Tween? tweenHide, tweenShow;

    /// <summary>It is on screen, or soon will be.</summary>
    public bool callSetActive { get; private set; }

    protected override void OnDestroy()
    {
        tweenHide?.Kill();
        tweenShow?.Kill();
    }

    public void Show()
    {
        if (UIStarGiftBox.NextLevelGivesCards() || UIMap.Instance is { isPlayAnimAddCard: true }) return;
        callSetActive = true;
        tweenShow = Node.After(Between(4, 8), Appear);
    }

    static float Between(float from, float to) => from + (to - from) * Stage.Current.Random.NextSingle();

    void Appear()
    {
        tweenShow = null;
        // On a busy map this showing is dropped, not postponed. Clearing callSetActive lets the
        // box's next check ask again.
        if (!UIMap.IsFree())
        {
            callSetActive = false;
            return;
        }
        Node.Active = true;
        Node.Sequence().Append(Node.ScaleTo(1.1f, Step)).Append(Node.ScaleTo(.95f, Step)).Append(Node.ScaleTo(1, Step))
            .Then(() => tweenHide = Node.After(Between(5, 10), Hide));
    }

    public void Hide()
    {
        tweenHide?.Kill();
        tweenShow?.Kill();
        Node.Active = callSetActive = false;
    }

    public void SetData(string content, string spriteGiftBox) => (txtContent.Text, imgGiftBox.Picture) = (content, spriteGiftBox);
}
