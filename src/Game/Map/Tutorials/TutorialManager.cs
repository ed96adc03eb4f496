/// <summary>Lets a guide speak to the player, in all tutorials.</summary>
public sealed class TutorialManager : SingletonPersistent<TutorialManager>
{
    public Node bubble = null!;
    public SpeechPanel bubbleLeft = null!, bubbleRight = null!;

    /// <summary>Tells during a lesson what to do with the spotlight.</summary>
    public Node objInTut = null!;

    /// <summary>
    /// Null once an exit has ended; a finished entrance stays here, so IsBubbleAnim has to ask for
    /// Alive as well.
    /// </summary>
    Sequence? moving;

    /// <summary>The bubble comes or goes; taps do not count meanwhile.</summary>
    public bool IsBubbleAnim() => moving is { Alive: true };

    /// <summary>One that is there goes first.</summary>
    public void ShowBubble(BubbleTutData bubbleData) => HideBubble(() => SetUp(bubbleData), hideWithAnim: true);

    void SetUp(BubbleTutData data)
    {
        // Any direction but Left takes the right panel.
        var (shown, other) = data.faceDirection == GamePlay.FaceDirection.Left ? (bubbleLeft, bubbleRight) : (bubbleRight, bubbleLeft);
        other.Node.Active = false;
        bubble.Active = true;
        bubble.At = data.bubbleLocalPos;
        shown.Show(data);
        PopIn(data.bubbleScale);
    }

    void PopIn(Vector2 rest)
    {
        moving?.Kill();
        // The entrance starts small, overshoots and settles: with a rest scale of 1 it goes from
        // .6 to 1.05 in .15 s, then to 1 in .05 s.
        bubble.Scale = rest - new Vector2(.4f);
        bubble.Opacity = 0;
        moving = bubble.Sequence();
        moving.Append(bubble.ScaleTo(rest + new Vector2(.05f), .15f)).Join(bubble.FadeTo(1, .15f)).Append(bubble.ScaleTo(rest, .05f));
    }

    public void HideBubble(Action? onFinish, bool hideWithAnim)
    {
        moving?.Kill();
        // With no bubble on show there is nothing to animate, so onFinish runs before this call
        // returns.
        if (!hideWithAnim || !bubble.Active)
        {
            bubble.Active = false;
            onFinish?.Invoke();
            return;
        }
        bubbleLeft.HideFaces();
        bubbleRight.HideFaces();
        moving = bubble.Sequence();
        moving.Append(bubble.ScaleTo(bubble.Scale + new Vector2(.1f), .05f)).Append(bubble.ScaleTo(.3f, .2f)).Join(bubble.FadeTo(0, .2f)).Then(() =>
        {
            // Cleared before onFinish, which may be SetUp: its PopIn stores a new sequence here,
            // and clearing afterwards would make IsBubbleAnim deny a running entrance.
            moving = null;
            bubble.Active = false;
            onFinish?.Invoke();
        });
    }

    public void ShowInTutAnim() => objInTut.Active = true;
    public void HideInTutAnim() => objInTut.Active = false;
}
