/*
 * Turns a text table of speech sounds into arrays of postures, once, and hands them out by name.
 * Speech asks for each name in its text, strings the postures together in their order and
 * stretches copies of them to its pace. A broken row therefore fails for every sound, not only for
 * its own.
 */
using System.Globalization;

namespace Lobbyhop.Pack.Sounds.Instruments;

/// <summary>One posture of the mouth: its three resonances in Hz, and how loud voice, breath and hiss are.</summary>
public readonly record struct Posture(double Milliseconds, double First, double Second, double Third, double Voice, double Breath,
    double Hiss, double HissHertz);

/// <summary>The sounds that words are made of, as a grown man speaks them.</summary>
public static class Phoneme
{
    // Name, then for each posture: milliseconds, three resonances, voice, breath, hiss, pitch of the hiss.
    const string Table = """
        iy  130 280 2250 2950 .85 0 0 0
        ih  100 400 1950 2550 .9 0 0 0
        eh  120 550 1800 2500 1 0 0 0
        ae  150 680 1700 2450 1 0 0 0
        aa  150 730 1150 2450 1 0 0 0
        ah  110 620 1220 2450 1 0 0 0
        ao  150 580 900 2450 1 0 0 0
        uh  100 450 1080 2300 .95 0 0 0
        uw  150 320 950 2250 .85 0 0 0
        er  140 480 1350 1700 .95 0 0 0
        ay  110 730 1200 2450 1 0 0 0 ; 95 360 2050 2600 .85 0 0 0
        ey  80 500 1850 2500 1 0 0 0 ; 90 320 2200 2750 .85 0 0 0
        ow  100 520 950 2400 1 0 0 0 ; 90 350 850 2250 .85 0 0 0
        aw  110 720 1250 2450 1 0 0 0 ; 90 380 900 2250 .85 0 0 0
        y   60 270 2250 2950 .6 0 0 0
        w   65 290 640 2200 .6 0 0 0
        r   65 330 1100 1450 .65 0 0 0
        l   65 350 1050 2750 .65 0 0 0
        m   75 260 1050 2200 .42 0 0 0
        n   75 260 1600 2550 .42 0 0 0
        ng  85 260 2050 2750 .42 0 0 0
        h   70 550 1500 2500 .05 .5 0 0
        s   120 320 1550 2550 0 0 .75 5700
        z   90 300 1550 2550 .3 0 .4 5600
        sh  120 320 1850 2750 0 0 .6 3300
        f   100 340 1100 2100 0 .05 .12 5000
        v   60 300 1100 2100 .4 0 .06 5000
        th  90 320 1350 2550 0 .08 .14 5600
        b   55 200 900 2200 .12 0 0 0 ; 8 250 950 2250 .4 0 .2 900
        d   50 200 1700 2600 .12 0 0 0 ; 9 250 1700 2600 .4 0 .3 3800
        g   55 200 1900 2400 .12 0 0 0 ; 14 250 1900 2400 .35 0 .3 2000
        p   60 300 900 2200 0 0 0 0 ; 8 350 950 2250 0 .2 .35 900 ; 40 450 1100 2300 .1 .45 0 0
        t   55 300 1700 2600 0 0 0 0 ; 10 350 1700 2600 0 .1 .5 4200 ; 40 450 1700 2600 .1 .4 .05 4200
        k   60 300 1950 2450 0 0 0 0 ; 16 350 1950 2450 0 .1 .5 2000 ; 40 400 1900 2500 .1 .45 .05 2000
        jh  40 220 1800 2650 .1 0 0 0 ; 55 300 1850 2700 .3 0 .4 3000
        ch  50 300 1800 2650 0 0 0 0 ; 80 320 1850 2700 0 .05 .55 3100
        .   60 500 1500 2500 0 0 0 0
        """;

    /// <summary>
    /// The first space ends the name, and semicolons part the postures: "b" gives two, of 55 and
    /// then 8 milliseconds. A name that stands twice in the table throws here.
    /// </summary>
    static readonly Dictionary<string, Posture[]> All = Table.Split('\n').Select(line => line.Split(' ', 2)).ToDictionary(
        parts => parts[0],
        parts => parts[1].Split(';').Select(ReadPosture).ToArray());

    /// <summary>
    /// Names must match exactly, case included. The array is the table's own and is shared by all
    /// who ask, so change copies only.
    /// </summary>
    public static Posture[] Find(string name) => All.GetValueOrDefault(name) ?? throw new ScoreError($"no sound \"{name}\" in speech");

    /// <summary>
    /// Values go by position, so the table's columns must keep the order of the record's
    /// parameters.
    /// </summary>
    static Posture ReadPosture(string text)
    {
        // Empty entries are dropped because the columns are padded with spaces. The invariant
        // culture reads ".85" alike on machines that write a decimal comma.
        var v = text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(value => double.Parse(value, CultureInfo.InvariantCulture)).ToArray();
        // Fewer than eight numbers throw here; any beyond the eighth are ignored.
        return new Posture(v[0], v[1], v[2], v[3], v[4], v[5], v[6], v[7]);
    }
}
