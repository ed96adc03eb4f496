namespace GamePlay;

/// <summary>Who speaks.</summary>
public enum FaceType { Girl = 0, Boy = 1 }
