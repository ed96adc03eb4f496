/// <summary>Runs smoothly through given values and never beyond them.</summary>
public sealed class SmoothCurve
{
    readonly float[] times, values, slopes;

    /// <param name="restsAtEnds">It starts and ends without speed; else with that of its first and last part.</param>
    public SmoothCurve(float[] times, float[] values, bool restsAtEnds)
    {
        (this.times, this.values) = (times, values);
        slopes = new float[times.Length];
        for (int i = 0; i < times.Length; i++)
        {
            float before = i > 0 ? Slope(i - 1) : restsAtEnds ? 0 : Slope(0);
            float after = i < times.Length - 1 ? Slope(i) : restsAtEnds ? 0 : before;
            // The harmonic mean leans to the flatter side: slopes 1 and 3 give 1.5. Where the
            // direction turns or one side is flat the slope is 0, which keeps the curve from
            // overshooting the key and avoids dividing by zero.
            slopes[i] = before * after <= 0 ? 0 : 2 * before * after / (before + after);
        }
    }

    /// <summary>
    /// Times must rise strictly, as their difference is the divisor. A single key has no part and
    /// gets 0.
    /// </summary>
    float Slope(int part) => part + 1 < times.Length ? (values[part + 1] - values[part]) / (times[part + 1] - times[part]) : 0;

    public float At(float time)
    {
        int next = 1;
        while (next < times.Length && times[next] < time) next++;
        if (next >= times.Length) return values[^1];
        float length = times[next] - times[next - 1], t = (time - times[next - 1]) / length;
        float from = values[next - 1], to = values[next];
        float out1 = slopes[next - 1] * length, in2 = slopes[next] * length;
        // At t = 0 this gives from, at t = 1 to. From 0 to 10 with flat ends, t = .5 gives 5.
        return from + t * (out1 + t * (3 * (to - from) - 2 * out1 - in2 + t * (out1 + in2 - 2 * (to - from))));
    }
}
