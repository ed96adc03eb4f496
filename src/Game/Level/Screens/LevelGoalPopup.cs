/*
 * Wires Play and the rule icons for the popups that come before a level, and leaves what Play does
 * to the subclass. One HintAbout serves the icons, so a tap on another icon moves the bubble and a
 * second tap on the same icon hides it. Subclasses also get helpers that show a level's rules,
 * spend the picked boosters and build the report for Play.
 */
using GamePlay;
using Lobbyhop.Host.Interface;

/// <summary>What the popups before a level share, in every mode: icons that explain themselves, boosters, and Play.</summary>
public abstract class LevelGoalPopup : UIPopup
{
    static readonly Vector2 aboveIcon = new(0, .8f);

    readonly HintAbout hint = new();

    public Button btnPlay = null!;
    public Button noTrash = null!, noMissKey = null!, noMissOrder = null!;
    public BoosterController boosterCtrl = null!;

    public abstract void OnClickBtnPlay();

    public void HideHintText() => hint.Hide();

    protected override void InitEvents()
    {
        btnPlay.AddListener(OnClickBtnPlay);
        Explain(noTrash, "lv_goal_trash");
        Explain(noMissKey, "lv_goal_miss_key");
        Explain(noMissOrder, "lv_goal_miss_order");
    }

    protected void ShowConditions(LevelData level)
    {
        noTrash.Node.Active = APIManager.IsLevelTrash(level);
        noMissKey.Node.Active = APIManager.IsLevelMissKey(level);
        noMissOrder.Node.Active = APIManager.IsLevelMissOrder(level);
    }

    /// <summary>
    /// The first goal above 0 decides, from top to bottom: gold 0, likes 5 and keys 2 give
    /// lv_goal_like. The choice is made once, at this call, so a level assigned later does not
    /// change the hint.
    /// </summary>
    protected void ExplainGoal(Button icon, LevelData level) => Explain(icon, level switch
    {
        { gold: > 0 } => "lv_goal_coin",
        { likes: > 0 } => "lv_goal_like",
        { smiles: > 0 } => "lv_goal_smile",
        { match_keys: > 0 } => "lv_goal_match_key",
        { keys: > 0 } => "lv_goal_key",
        _ => null,
    });

    void Explain(Button icon, string? term) => icon.AddListener(() =>
    {
        // Runs even without a term, so a tap on the icon clears the booster hint in either case.
        boosterCtrl.HideHintText();
        if (term != null) hint.Toggle(icon, Node, icon.Node.WorldPosition + aboveIcon, term);
    });

    /// <summary>Takes the picked boosters from the stock, except those that run on a timer.</summary>
    /// <param name="detail">Names the popup in the wallet's report.</param>
    protected static void CheckMinusBoost(string detail)
    {
        var picked = GamePlayManager.boostData;
        if (picked.NeedMinusDoubleIncome) BoostManager.SpendPicked(BoostType.DoubleIncome, detail);
        if (picked.NeedMinusSuperMachine) BoostManager.SpendPicked(BoostType.SuperMachines, detail);
        if (picked.NeedMinusSuperStaff) BoostManager.SpendPicked(BoostType.SuperStaff, detail);
    }

    protected static Dictionary<string, object> PlayReport()
    {
        // Picks and mode are read at this moment, so currentMode has to be set before the report
        // is built.
        var picked = GamePlayManager.boostData;
        return new()
        {
            ["boost_x2_coin"] = picked.doubleIncome ? 1 : 0,
            ["flash_speed"] = picked.superStaff ? 1 : 0,
            ["supper_staff"] = picked.superMachines ? 1 : 0,
            ["gameplay_mode"] = GamePlayManager.currentMode.ToString(),
        };
    }
}
