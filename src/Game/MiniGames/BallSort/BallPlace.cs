namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>Where a ball was at some moment: a tube's index, and a slot counted from the bottom.</summary>
public readonly record struct BallPlace(Ball Ball, int Tube, int Slot);
