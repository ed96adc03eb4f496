namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>A move, kept for undo.</summary>
/// <param name="Solves">The move has solved the tube it went to.</param>
public readonly record struct StepMove(BallPlace From, BallPlace To, bool Solves);
