namespace GamePlay;

// How the bubble appears.
public abstract partial class OrderBubble
{
    const float Step = .15f;
    Vector2 place;
    Sequence? popUp;

    /// <summary>Where the bubble hangs when it has settled.</summary>
    protected virtual Vector2 Rest => place;

    protected void PopUpLarge()
    {
        ShowFood(true);
        PopUp(40, new(.9f, 1.1f), new(1.1f, .9f), Vector2.One);
        TutorialController.Instance?.OnBubbleShowEvent();
    }

    protected void PopUpSmall()
    {
        ShowFood(false);
        PopUp(30, new(.5f, .6f), new(.6f, .4f), new(.5f, .5f));
    }

    void ShowFood(bool shown)
    {
        imgFood.Node.Active = shown;
        if (imgWait != null) imgWait.Node.Active = !shown;
    }

    void PopUp(float rise, Vector2 stretched, Vector2 squeezed, Vector2 rest)
    {
        popUp?.Kill();
        Node.Scale = Vector2.Zero;
        popUp = Node.Sequence();
        popUp.Append(MoveY(rise)).Join(ScaleTo(stretched)).Append(MoveY(-5)).Append(ScaleTo(squeezed)).Append(MoveY(0)).Join(ScaleTo(rest));
    }

    Tween MoveY(float rise) => Node.MoveTo(Rest + new Vector2(0, rise), Step);

    /// <summary>The bubble's size in the hotel is authored on what is below it.</summary>
    Tween ScaleTo(Vector2 scale) => Node.ScaleTo(scale, Step);
}
