using Lobbyhop.Host.Layouts;

/// <summary>What a guide says, and where.</summary>
public sealed class BubbleTutData
{
    /// <summary>With the hint that a tap goes on.</summary>
    public bool isShowTap;

    /// <summary>Unless said otherwise the guide stands in the lower left corner.</summary>
    public Vector2 bubbleLocalPos = new(-194, -360);
    public Vector2 bubbleScale = Vector2.One;

    /// <summary>The text is the term "Tutorial/" and this.</summary>
    public string keyContent = "";
    public Dictionary<string, string>? dicMulti;
    public GamePlay.FaceType faceType;
    public GamePlay.FaceDirection faceDirection = GamePlay.FaceDirection.Left;

    /// <summary>How the guide looks this time; empty: as usual.</summary>
    [Names("picture")]
    public string face = "";
}
