using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>Shows why a level is lost: the reason, and how far the goal was reached.</summary>
public sealed class LoseReason : Component
{
    public Image iconFail = null!, iconGoal = null!, bar = null!;
    public Label txtContentFail = null!, txtGoal = null!;

    /// <summary>Null: the level's reason at the moment of showing.</summary>
    public GamePreviousState? Reason { get; set; }

    protected override void OnEnable()
    {
        var level = GamePlayManager.Instance!.currentLevelData;
        var reason = Reason ?? GamePlayManager.previousState;
        // The developer panel ends a level without a reason.
        if (reason == GamePreviousState.None) reason = GoalKind.LoseReasonOf(level) ?? GamePreviousState.NotEnoughCoin;
        string goalIcon = UiTopbarGameplay.GoalIcon(level), brokenRule = RuleIcon(reason);
        txtContentFail.SetTextI18n("SecondChance/reason_lose" + (int)reason);
        iconFail.Picture = brokenRule != "" ? brokenRule : goalIcon;
        iconGoal.Picture = goalIcon;
        iconGoal.Node.Active = brokenRule != "";
        int score = UiTopbarGameplay.Instance!.GetCurrentScore(), goal = APIManager.GetLevelGoal(level);
        txtGoal.Text = GamePlayManager.IsEndless ? $"{score}" : $"{score} / {goal}";
        bar.Fill = GamePlayManager.IsEndless || score >= goal ? 1 : (float)score / goal;
    }

    /// <summary>The broken rule's picture; empty for a goal that was missed.</summary>
    public static string RuleIcon(GamePreviousState reason) => reason switch
    {
        GamePreviousState.Trash => "iconTrash",
        GamePreviousState.MissKey => "missKey",
        GamePreviousState.MissOrder => "missOrder",
        _ => "",
    };
}
