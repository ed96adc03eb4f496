namespace Lobbyhop.Pack.Sounds;

/// <summary>Chance that falls the same way in every build, so that a clip only changes with its score.</summary>
public struct Dice(string seed)
{
    uint state = Seed(seed);

    static uint Seed(string text)
    {
        uint hash = 2166136261;
        foreach (char c in text) hash = (hash ^ c) * 16777619;
        return hash == 0 ? 1 : hash;
    }

    /// <summary>-1 to 1, evenly: white noise when called for every sample.</summary>
    public float Noise()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state / 2147483648f;
    }

    /// <summary>Mostly near 0, seldom beyond 2: how far a musician is off.</summary>
    public float Slip() => Noise() + Noise() + Noise();
}
