/*
 * Lets the icons of the goal popup explain themselves: a tap hides the booster hint, then toggles
 * one shared bubble above the tapped icon.
 */
using GamePlay;
using Lobbyhop.Host.Interface;

// What the icons mean.
public sealed partial class LevelGoalController
{
    static readonly Vector2 aboveIcon = new(0, .8f);
    readonly HintAbout hint = new();

    void ListenToHints()
    {
        // Worked out at the tap, so it follows the current levelData. The first goal above 0 wins:
        // gold 50 with likes 3 explains coins.
        Explain(levelGoalType, () => levelData switch
        {
            { gold: > 0 } => "lv_goal_coin",
            { likes: > 0 } => "lv_goal_like",
            { smiles: > 0 } => "lv_goal_smile",
            { match_keys: > 0 } => "lv_goal_match_key",
            { keys: > 0 } => "lv_goal_key",
            _ => "",
        });
        Explain(noTrash, static () => "lv_goal_trash");
        Explain(noMissKey, static () => "lv_goal_miss_key");
        Explain(noMissOrder, static () => "lv_goal_miss_order");
    }

    void Explain(Button icon, Func<string> term) => icon.AddListener(() =>
    {
        boosterCtrl.HideHintText();
        // A level without a goal above 0 gives an empty term and no bubble.
        if (term() is not { Length: > 0 } text) return;
        hint.Toggle(icon, Node, icon.Node.WorldPosition + aboveIcon, text);
    });

    public void HideHintText() => hint.Hide();
}
