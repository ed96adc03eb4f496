/*
 * Draws the RewardLadder that SetUpUI receives after each score change and keeps it, so that a
 * later tap on a gift reads the stages from the same ladder. The bar slides to its new fill, and
 * ShowFill moves the flag along with it.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The run's score on its way to the next gift. A tap on a gift shows what is in it.</summary>
public sealed class MiniGameRewardBar : Component
{
    const float SlideSeconds = .3f;

    /// <summary>From a gift to its bubble, in world units.</summary>
    static readonly Vector2 bubbleOffset = new(-.6f, -.8f);

    public Image imgScore = null!;
    public Node flagCurrentScore = null!;
    public Label txtCurrentScore = null!, txtCurentGoal = null!;
    public Button btnSmallGift = null!, btnBigGift = null!;
    public UIRewardBubble rewardBubble = null!;

    RewardLadder? shown;
    Button? openGift;
    Tween? sliding;

    protected override void OnCreate()
    {
        // Passed, not Reached: with all of three stages reached, this gift shows the second and
        // the big one the third.
        btnSmallGift.AddListener(() => ShowRewardBubble(btnSmallGift, shown?.Passed));
        btnBigGift.AddListener(() => ShowRewardBubble(btnBigGift, shown?.Target));
    }

    public void SetUpUI(RewardLadder ladder)
    {
        // A star needs an earlier ladder and a higher stage. With a first goal of 100, going from
        // 90 to 120 shows it; 120 to 150 does not, nor does a replay's drop to 0, where Reached is
        // null.
        if (shown is { } before && ladder.Reached?.goal_score > (before.Reached?.goal_score ?? 0)) Effects.Show("star", btnSmallGift.Node);
        shown = ladder;
        txtCurrentScore.Text = ladder.Score.ToString();
        txtCurentGoal.Text = ladder.Target.goal_score.ToString();
        btnSmallGift.Node.Active = ladder.Reached != null;
        sliding?.Kill();
        sliding = Node.Count(imgScore.Fill, ladder.Fill, SlideSeconds, ShowFill);
    }

    void ShowFill(float fill)
    {
        imgScore.Fill = fill;
        // Measured from the middle: on a bar 400 wide, a fill of .75 puts the flag at 100 and an
        // empty bar at -200.
        flagCurrentScore.SetAnchorPosX(imgScore.Node.Width * (fill - .5f));
    }

    void ShowRewardBubble(Button gift, MiniGameStage? stage)
    {
        if (gift == openGift)
        {
            rewardBubble.Hide();
            return;
        }
        rewardBubble.Init(stage?.rewards);
        rewardBubble.SetAutoHide(onHideCallBack: () => openGift = null);
        rewardBubble.SetPos(gift.Node.WorldPosition + bubbleOffset);
        openGift = gift;
    }
}
