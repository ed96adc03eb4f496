using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The prize for a promoted level. The game ends with it.</summary>
public sealed class MiniGamePromoteWin : MiniGameClaim
{
    public Button btnClose = null!;

    /// <summary>The prize is granted by Claim, not as the panel opens.</summary>
    public bool grantsOnClaim;

    /// <summary>The panel can be closed without Claim, and does not wait for the top bar to count up.</summary>
    public bool isBrief;

    static List<GameRewardItem> Prize => TableManager.Instance.tableGlobal.rewardMiniGamePromote;

    protected override void OnCreate()
    {
        base.OnCreate();
        btnClose.Node.Active = isBrief;
        btnClose.AddListener(OnOver);
    }

    protected override void OnShow()
    {
        ShowRewards(Prize);
        ShowOnTopBar(static bar => bar.ShowTopBarGem());
        Effects.Show("confetti", Node);
        if (!grantsOnClaim) Grant(Game.currentScore, Game.LevelReported);
    }

    protected override void OnClickBtnClaim()
    {
        base.OnClickBtnClaim();
        if (grantsOnClaim) Grant(score: -1, level: -1);
    }

    void Grant(int score, int level)
    {
        MiniGamePromote.SetKeyPlayMiniGame();
        Game.Grant(Prize, score, level);
    }

    protected override void OnLanded()
    {
        btnClaim.Node.Active = false;
        if (isBrief) OnOver();
    }

    protected override void OnOver() => MiniGameController.Instance.QuitGamePromote();
}
