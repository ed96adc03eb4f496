using GamePlay;
using Lobbyhop.Host.Drawing;

/// <summary>Three boosters to take into a level, and a word on which of them helps most.</summary>
public sealed class BoosterController : Component
{
    static readonly Vector2 aboveButton = new(0, 1);

    public BoosterButton superStaff = null!, superMachine = null!, doubleIncome = null!;

    /// <summary>Marks on the one that helps, and hands that point at it.</summary>
    public Node recomentStaff = null!, recomentMachine = null!, recomentInCome = null!;
    public Node handStaff = null!, handMachine = null!, handInCome = null!;

    public Label txtAsk = null!;

    readonly HintAbout hint = new();

    /// <summary>A lesson about boosters: nobody has to own them.</summary>
    public bool OnTheHouse { get; set; }

    /// <summary>Names the popup in the wallet's report, when the buttons pay for their picks inside a level.</summary>
    public string? ReportDetail { get; set; }

    (BoosterButton Button, Node Mark, Node Hand)[] All =>
        [(superStaff, recomentStaff, handStaff), (superMachine, recomentMachine, handMachine), (doubleIncome, recomentInCome, handInCome)];

    protected override void OnCreate()
    {
        foreach (var (button, _, _) in All) button.InitParent(this);
    }

    /// <summary>Nobody is asked to choose between locks.</summary>
    protected override void OnEnable() =>
        txtAsk.SetTextI18n(All.Any(b => BoostManager.IsUnLock(b.Button.type)) ? "choose_boosters" : "boosters_later");

    /// <summary>Marks the booster that helps most with the level's goal.</summary>
    public void CheckRecomentBoost(LevelData levelData)
    {
        var best = levelData switch
        {
            { gold: > 0 } => doubleIncome,
            { keys: > 0 } or { smiles: > 0 } or { match_keys: > 0 } => superMachine,
            { likes: > 0 } => superStaff,
            _ => null,
        };
        foreach (var (button, mark, _) in All)
            mark.Active = button == best && BoostManager.IsUnLock(button.type) && !button.isUsingBefore;
    }

    /// <summary>After several losses a hand points at the marked booster.</summary>
    public void CheckShowHandRecoment()
    {
        if (GamePlayManager.countGameLose <= TableManager.Instance.tableGlobal.countLoseShowHandRecommend) return;
        foreach (var (_, mark, hand) in All) hand.Active = mark.Active;
    }

    public void HideHand(BoostType type)
    {
        foreach (var (button, _, hand) in All)
            if (button.type == type) hand.Active = false;
    }

    /// <summary>Says when a locked booster opens.</summary>
    public void CreateHintText(BoosterButton button)
    {
        hint.Toggle(button, Node, button.Node.WorldPosition + aboveButton, BoostManager.UnlockText(button.type));
        Node.GetAbove<LevelGoalPopup>()?.HideHintText();
    }

    public void HideHintText() => hint.Hide();
}
