namespace GamePlay;

/// <summary>A guest's mood while an order waits.</summary>
public enum BubbleStatus { Happy = 0, Sad = 1, Angry = 2, None = 3 }
