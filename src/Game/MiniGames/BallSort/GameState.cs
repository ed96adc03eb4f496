/*
 * Names the phases that GameManager.gameState works out whenever it is asked.
 */
namespace Pexwick.MiniGame.BallSort.Data;

public enum GameState { PLAYING, MOVING, WIN, LOSE, IN_TUTORIAL }
