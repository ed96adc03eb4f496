using System.Runtime.Intrinsics;
using Lobbyhop.Pack.Sounds.Instruments;

namespace Lobbyhop.Pack.Sounds;

/// <summary>How loud people find a sound: what they hear best counts most, and silence around it does not count.</summary>
public static class Loudness
{
    const int Hop = Instrument.Rate / 10;

    /// <summary>In decibels below full scale, over the loud stretches of a fifth of a second each.</summary>
    public static double Of(Stereo sound)
    {
        var hops = Hops(sound);
        var stretches = hops.Zip(hops.Skip(1), (a, b) => (a + b) / (2 * Hop)).ToArray();
        double gate = stretches.Max() / 10;
        return gate == 0 ? double.NegativeInfinity : 10 * Math.Log10(stretches.Where(power => power >= gate).Average());
    }

    /// <summary>The power of each tenth of a second as the ear weighs it: the upper tones 4 dB more, the lowest hardly at all.</summary>
    static double[] Hops(Stereo sound)
    {
        double k = Math.Tan(Math.PI * 1681.97 / Instrument.Rate), q = .7071752, high = Math.Pow(10, .2), band = Math.Pow(high, .4996668);
        double a0 = 1 + k / q + k * k;
        double b0 = (high + band * k / q + k * k) / a0, b1 = 2 * (k * k - high) / a0, b2 = (high - band * k / q + k * k) / a0;
        double a1 = 2 * (k * k - 1) / a0, a2 = (1 - k / q + k * k) / a0;
        k = Math.Tan(Math.PI * 38.1355 / Instrument.Rate);
        q = .5003270;
        double c0 = 1 + k / q + k * k, c1 = 2 * (k * k - 1) / c0, c2 = (1 - k / q + k * k) / c0;

        var hops = new double[(sound.Length + Hop - 1) / Hop + 1];
        // Both channels at once, side by side in one register.
        Vector128<double> x1 = default, x2 = default, y1 = default, y2 = default, z1 = default, z2 = default;
        for (int i = 0; i < sound.Length; i++)
        {
            var x = Vector128.Create((double)sound.Left[i], sound.Right[i]);
            var y = x * b0 + x1 * b1 + x2 * b2 - y1 * a1 - y2 * a2;
            var z = y - y1 * 2 + y2 - z1 * c1 - z2 * c2;
            (x2, x1, y2, y1, z2, z1) = (x1, x, y1, y, z1, z);
            hops[i / Hop] += Vector128.Dot(z, z);
        }
        return hops;
    }
}
