namespace EventEndless;

/// <summary>How the hotel of the player's runs is chosen.</summary>
public enum EndlessType
{
    /// <summary>The newest one, for the whole round.</summary>
    MaxId = 1,

    /// <summary>A random one whenever the standing is fetched.</summary>
    RandomOpen = 2,

    /// <summary>A random one for the whole round.</summary>
    RandomFix = 3,

    /// <summary>A random one at every press of Play.</summary>
    RandomClick = 4,
}
