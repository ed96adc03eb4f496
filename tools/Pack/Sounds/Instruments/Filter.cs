namespace Lobbyhop.Pack.Sounds.Instruments;

/// <summary>A resonant filter whose pitch may move while it works.</summary>
public struct Filter
{
    float g, k, a, first, second;

    public Filter(double hertz, double sharpness) => Tune(hertz, sharpness);

    /// <summary>Sharpness .5 is soft, 1 has a slight peak, 10 sings.</summary>
    public void Tune(double hertz, double sharpness)
    {
        g = (float)Math.Tan(Math.PI * Math.Min(hertz, Instrument.Rate * .45) / Instrument.Rate);
        k = (float)(1 / sharpness);
        a = 1 / (1 + g * (g + k));
    }

    /// <summary>What lies around the filter's pitch, at its own strength.</summary>
    public float Band(float input)
    {
        Step(input, out float band);
        return band * k;
    }

    float Step(float input, out float band)
    {
        float rest = input - second;
        band = a * first + g * a * rest;
        float low = second + g * band;
        first = 2 * band - first;
        second = 2 * low - second;
        return low;
    }
}
