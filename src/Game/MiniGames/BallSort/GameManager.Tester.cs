/*
 * Lets testers win a board, end the run or stock up on boosters. The win and the loss go through
 * the same Win and ShowFinishPopup as real play, so whatever changes there changes here too.
 */
using Lobbyhop.Host.Drawing;

namespace Pexwick.MiniGame.BallSort.Data;

// The testers' panel. Its buttons call these by name.
public sealed partial class GameManager
{
    public Node cheatPanel = null!;
    public Label debugScorePanel = null!;

    protected override void ShowCheatBtn(bool isTester)
    {
        base.ShowCheatBtn(isTester);
        debugScorePanel.Node.Active = isTester;
    }

    protected override void OnClickBtnCheat() => cheatPanel.Active = !cheatPanel.Active;

    public void CheatWin()
    {
        // Pays by the board's size, not by its settings: 16 balls at Mode 2 give 16 / 4 * 3 = 12
        // points.
        AddScore(levelData.bubbleTypes.Count / Tube.MAX_BALL * (Mode + 1));
        Win(delay: 0);
    }

    public void CheatLose() => ShowFinishPopup(fanfare: false);
    public void CheatReset() => DataMiniGame.AddMiniGameBooster(BoostType.MiniGameReset, 5);
    public void CheatUndo() => DataMiniGame.AddMiniGameBooster(BoostType.MiniGameUndo, 5);
    public void CheatTube() => DataMiniGame.AddMiniGameBooster(BoostType.MiniGameAddTube, 4);
}
