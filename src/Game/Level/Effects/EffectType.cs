namespace GamePlay;

/// <summary>What rises over a guest who gives something.</summary>
public enum EffectType { AddCoin, AddLike, AddSmile, ThankYou, BoostMusic, AddCandy }
