/*
 * Connects the reset, undo and add-tube buttons to the board. Reset and undo share TakeBack, which
 * checks, spends and then runs the effect it was given, while the tube button chooses its effect
 * by the state of the added tube. Both paths stop when CanUse is false.
 */
namespace Pexwick.MiniGame.BallSort.Data;

// The three boosters. One that would change nothing says so and is not spent.
public sealed partial class GameManager
{
    public MiniGameBoosterButton btnReset = null!, btnUndo = null!, btnAddTube = null!;

    void WireBoosters()
    {
        btnReset.AddListener(() => TakeBack(btnReset, RestartBoard));
        btnUndo.AddListener(() => TakeBack(btnUndo, tubeLayout.DoUndoMove));
        btnAddTube.AddListener(OnClickBtnAddTube);
    }

    /// <summary>
    /// PLAYING rules out the tutorial, a decided board and a ball in flight; in those cases
    /// HasBooster is not even asked.
    /// </summary>
    bool CanUse(MiniGameBoosterButton button) => gameState == GameState.PLAYING && HasBooster(button.type);

    void TakeBack(MiniGameBoosterButton button, Action effect)
    {
        if (!CanUse(button)) return;
        // A lifted ball is not yet a move, so lifting one on a fresh board unlocks neither undo
        // nor reset.
        if (!Board.HasMoves)
        {
            TipText.Create(button.Node, TipDirection.Up, "MiniGame/ballsort_not_move_yet");
            return;
        }
        UseBooster(button.type);
        effect();
    }

    /// <summary>The first booster adds a tube for one ball; each further one makes room for another.</summary>
    void OnClickBtnAddTube()
    {
        if (!CanUse(btnAddTube)) return;
        switch (Board.AddedTube)
        {
            case null:
                DataManager.Get().minigame.MiniGameAddTube--;
                btnAddTube.Refresh();
                CountBoosterUse();
                tubeLayout.AddTube();
                break;
            // Room grows 1, 2, 3, 4, so after the booster that adds the tube three more can be
            // spent before only the tip is left.
            case { Room: < Tube.MAX_BALL }:
                UseBooster(BoostType.MiniGameAddTube);
                tubeLayout.AddTubePart();
                break;
            default:
                TipText.Create(btnAddTube.Node, TipDirection.Up, "MiniGame/ballsort_add_tube_limit");
                break;
        }
    }
}
