using Lobbyhop.Host.Drawing;

/// <summary>A reward that appears with a bounce and flies to its number in the top bar.</summary>
public sealed class RewardBoxItem : Component
{
    const float BounceStep = .2f, TickSeconds = .5f;

    public Image imgIcon = null!;
    public Label txtNumber = null!;

    /// <summary>What bounces, flies and shrinks.</summary>
    public Node root = null!;
    public RewardFlight flight = null!;

    /// <summary>The tick of a claimed reward, in layouts that have one.</summary>
    public Image? iconDone;

    /// <summary>How long the burst is seen where the reward has landed.</summary>
    public float timeFlare = .5f;

    int currentIndex;

    public RewardType rewardType { get; private set; }

    public float GetTimeFly() => flight.moveControl.GetTimeMove();
    public float GetTimeFinishAnim() => GetTimeFly() + timeFlare;

    /// <param name="index">The first one of a list sounds for all.</param>
    public void SetData(GameRewardItem reward, float timeDelayShow, int index, bool showAnim)
    {
        (currentIndex, rewardType) = (index, reward.type);
        imgIcon.Sprite = reward.GetIcon();
        txtNumber.Text = reward.GetAmountText();
        root.Active = !showAnim;
        if (showAnim) Node.After(timeDelayShow, Appear);
    }

    void Appear()
    {
        (root.Active, root.Scale) = (true, Vector2.Zero);
        root.Sequence().Append(root.ScaleTo(1.2f, BounceStep)).Append(root.ScaleTo(.9f, BounceStep)).Append(root.ScaleTo(1, BounceStep));
    }

    public void FlyToTopbar(bool hideWhenMoveFinish) => Fly(rewardType, .6f, hideWhenMoveFinish);

    /// <summary>A moment later, and not as small.</summary>
    public void FlyToTopbarDelay(bool hideWhenMoveFinish) =>
        Node.After(.1f, () => Fly(RewardFlight.OutsideBox(rewardType), .8f, hideWhenMoveFinish));

    void Fly(RewardType target, float shrinkTo, bool hideWhenMoveFinish)
    {
        txtNumber.Node.Active = false;
        root.ScaleTo(shrinkTo, GetTimeFly());
        flight.Start(target, sounds: currentIndex == 0, () =>
        {
            if (hideWhenMoveFinish) Node.After(timeFlare, () => Node.Active = false);
        });
    }

    public void ReplaceImage(Sprite? sprite) => imgIcon.Sprite = sprite;

    public void SetActiveIconDone(bool value, bool hasEffect)
    {
        if (iconDone == null) return;
        iconDone.Node.Active = value;
        iconDone.Fill = hasEffect ? 0 : 1;
        if (hasEffect) Node.Count(0f, 1f, TickSeconds, fill => iconDone.Fill = fill);
    }

    /// <summary>Back from its flight.</summary>
    public void ResetDefaults()
    {
        (root.At, root.Scale) = (Vector2.Zero, Vector2.One);
        (root.Layer, root.Order) = (null, null);
        imgIcon.Node.Active = txtNumber.Node.Active = true;
    }
}
