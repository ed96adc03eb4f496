namespace GamePlay;

/// <summary>How people are drawn while they walk from one waypoint to another.</summary>
public sealed class LayerData
{
    public int startIndex;
    public int endIndex;

    // Added to the person's own order.
    public int layerCus;
    public int layerMainChar;
    public int layerReception;

    // Played on this way; empty: as before.
    public string mainCharAnim = "";
    public string cusAnim = "";
    public string receptionAnim = "";
    public bool forceInitialize;
    public string note = "";

    public int LayerOf(CharType type) => type switch
    {
        CharType.Customer => layerCus,
        CharType.MainChar => layerMainChar,
        _ => layerReception,
    };

    public string AnimationOf(CharType type) => type switch
    {
        CharType.Customer => cusAnim,
        CharType.MainChar => mainCharAnim,
        _ => receptionAnim,
    };
}
