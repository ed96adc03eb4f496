namespace GamePlay;

/// <summary>At which end of the bubble the face is.</summary>
public enum FaceDirection { Left = 0, Right = 1 }
