/*
 * Shows the candy balance and a stage's pumpkin progress, and plays the reward scene. Init and
 * OnPumpkinChange both end in CheckPumpkins, which tries to complete the stage;
 * CandyStage.Complete saves and grants at that moment. What follows is display: the panel opens,
 * and Continue sends the rewards to the top bar and closes the panel.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventHalloween;

/// <summary>The candy balance, the pumpkins that a stage asks for and its reward, and the congratulation when they are found.</summary>
public sealed class LeftBubbleController : Component
{
    const float CountSeconds = .7f, BeforeCounting = .5f, BeforeHiding = 1.5f;

    public Label txtCandy = null!, txtStage = null!, txtPumpkinToFind = null!, txtPumpkinFound = null!;
    public Node iconCandy = null!, iconPumpkin = null!;
    public GameRewardArrow rewardArrow = null!;

    public Node showRewardPanel = null!, rewardCard = null!;
    public GameRewardArrow rewardArrowInPanel = null!;
    public Button btnContinue = null!;

    CandyStage stage;
    /// <summary>
    /// The balance last taken over, kept as the starting point of the next count.
    /// </summary>
    int numCandy;
    Tween? counting;

    protected override void OnEnable()
    {
        this.Listen<CandyChangeEvent>(OnCandyChange);
        this.Listen<PumpkinChangeEvent>(OnPumpkinChange);
        numCandy = DataHalloween.GetNumCandy();
        txtCandy.Text = $"{numCandy}";
    }

    protected override void OnStart() => btnContinue.AddListener(OnClickBtnContinue);

    /// <summary>Also completes a stage whose last pumpkin was found just before the game closed.</summary>
    public void Init(CandyStage shown)
    {
        stage = shown;
        txtStage.SetTextI18n("Halloween/txt_stage", "STAGE", stage.Config.stageId);
        txtPumpkinToFind.SetTextI18n("Halloween/txt_find_pumpkin", "PUMPKIN", stage.Config.pumpkinRequired);
        rewardArrow.SetUIData(stage.Config.pumpkinReward, isShowAnim: false);
        rewardArrow.SetActiveIconDone(stage.IsCompleted, hasEffect: false);
        CheckPumpkins();
    }

    void OnCandyChange(CandyChangeEvent e)
    {
        int before = numCandy;
        numCandy = DataHalloween.GetNumCandy();
        // A running count is stopped first, or two tweens would write to the same label. With 50
        // candies and a tile at 10, the new one runs from 50 to 40.
        counting?.Kill();
        counting = UIUtils.OnPlayCountAnimation(before, numCandy, CountSeconds, txtCandy);
    }

    void OnPumpkinChange(PumpkinChangeEvent e)
    {
        iconPumpkin.Punch(.3f, .6f);
        CheckPumpkins();
    }

    void CheckPumpkins()
    {
        txtPumpkinFound.Text = $"{stage.Pumpkins}/{stage.Config.pumpkinRequired}";
        // With 3 of 3 pumpkins the first call claims the stage and returns true; later calls
        // return false, so the panel does not open again.
        if (!stage.Complete()) return;
        showRewardPanel.Active = true;
        rewardCard.BounceIn(showRewardPanel);
        btnContinue.Node.Active = true;
        rewardArrowInPanel.SetUIData(stage.Config.pumpkinReward, isShowAnim: true);
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Small_Gift);
        TopBarManager.Instance.ShowTopBarIAPHalloween();
        // Complete has already granted these rewards, so the bar is given the list to leave out
        // for now.
        TopBarManager.Instance.topBarController?.ShowWithout(stage.Config.pumpkinReward);
    }

    void OnClickBtnContinue()
    {
        // Hidden at once, so that a second tap cannot start the flight and its timers again.
        btnContinue.Node.Active = false;
        rewardArrow.SetActiveIconDone(stage.IsCompleted, hasEffect: true);
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Gift);
        rewardArrowInPanel.FlyToTopbar();
        // Complete grants without change events, so the balances are announced here, half a second
        // after the tap. The panel closes a second later, as both timers start together.
        Node.After(BeforeCounting, UIGameReward.AnnounceBalances);
        Node.After(BeforeHiding, () =>
        {
            rewardArrowInPanel.ResetRewardUI();
            showRewardPanel.Active = false;
            TopBarManager.Instance.UpdateTopBarConfig();
        });
    }
}
