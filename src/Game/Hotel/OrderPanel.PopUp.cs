namespace GamePlay;

// How the bubble appears: large for whoever is next, small for those behind.
public sealed partial class OrderPanel
{
    const float Step = .15f;
    Sequence? popUp;

    public void CheckShowUiBubble(bool showBubbleSmall)
    {
        if (showBubbleSmall) ShowUISmall();
        else ShowUINormal();
    }

    public void CheckShowUiBubbleByCusRemove(int indexInDic, int indexCusRemove) => CheckShowUiBubble(indexInDic != indexCusRemove + 1);

    void ShowUISmall()
    {
        imgFood.Node.Active = false;
        Node.Order = bubbleLayerNormal;
        PopUp(30, new(.5f, .6f), new(.6f, .4f), new(.5f, .5f));
    }

    void ShowUINormal()
    {
        CheckShowIconSmile();
        imgFood.Node.Active = true;
        halloweenCandy.Active = hasCandy;
        Node.Order = bubbleLayerTop;
        PopUp(40, new(.9f, 1.1f), new(1.1f, .9f), Vector2.One);
        TutorialController.Instance?.OnBubbleShowEvent();
        if (GamePlayManager.currentHotel == 1 && !TutorialController.hasTut && owner.status is CharacterStatus.CheckIn or CharacterStatus.CheckOut)
            HandTouchController.Instance?.CheckNoTouch();
    }

    /// <summary>A check-out that will still earn a smile.</summary>
    void CheckShowIconSmile() => heartIcon.Active = foodInfor is { cusStatus: CharacterStatus.CheckOut } && owner.CusHasSmile();

    /// <summary>Where the bubble hangs when it has settled.</summary>
    Vector2 Rest => owner.IsInRoom() ? place + offsetInRoom : place;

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
