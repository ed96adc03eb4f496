namespace Pexwick.MiniGame.BallSort.Data;

/// <param name="Id">Its index in the level's list of balls.</param>
public readonly record struct Ball(int Id, int Color);
