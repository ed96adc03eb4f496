using System.Numerics;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// A line of a file in effects/. Lengths are canvas units; angles are degrees, counter-clockwise, 0 to the right. What can be
/// one number or two is a range, in which a large piece is also a quick one. Curves are points of [seconds, value].
/// </summary>
sealed class Effect
{
    /// <summary>In art/brand/fx; by itself the one with the effect's name.</summary>
    public string[] Pictures { get; set; } = [];

    /// <summary>Seconds that each picture is shown in turn; 0: every piece has one of them.</summary>
    public float Frames { get; init; }
    public Color[] Colors { get; init; } = [Color.White];

    /// <summary>Drawn with additive blending.</summary>
    public bool Light { get; init; }

    /// <summary>Particles in one burst, the gap between them, and the time to the next burst; 0 means a single burst.</summary>
    public int Count { get; init; } = 1;
    public float Gap { get; init; }
    public float Every { get; init; }

    /// <summary>Seconds; 0: until the effect is stopped.</summary>
    public float Life { get; init; }

    /// <summary>The emitter covers the whole screen.</summary>
    public bool Screen { get; init; }

    /// <summary>Particles move with the emitter.</summary>
    public bool Follow { get; init; }

    /// <summary>
    /// Where particles start on the emitter, from its lower left corner (0, 0) to its upper right one (1, 1), and their spread.
    /// </summary>
    public Vector2 At { get; init; } = new(.5f);
    public Vector2 Around { get; init; }
    public Vector2 Shift { get; init; }

    /// <summary>Every second piece starts, flies and looks the other way round.</summary>
    public bool Mirror { get; init; }

    public Range Speed { get; init; }
    public float Way { get; init; } = 90;
    public float Spread { get; init; }
    public float Gravity { get; init; }

    /// <summary>How quickly the air slows a piece down, until it only falls at that speed.</summary>
    public float Drag { get; init; }
    public float Fall { get; init; }

    /// <summary>The width of the picture.</summary>
    public Range Size { get; init; }
    public Curve Scale { get; init; }
    public Curve Opacity { get; init; }

    /// <summary>An extra vertical offset over time.</summary>
    public Curve Lift { get; init; }

    public Range Angle { get; init; }

    /// <summary>Degrees a second; every second piece turns the other way.</summary>
    public float Turn { get; init; }

    /// <summary>Pieces stand around their pivot like the ribs of a fan, and all turn the same way.</summary>
    public bool Fan { get; init; }
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>To both sides, rocking by so many degrees, once in so many seconds.</summary>
    public float Sway { get; init; }
    public float Rock { get; init; }
    public float Swing { get; init; } = 1;

    /// <summary>How often a piece shows its back in a second.</summary>
    public float Flips { get; init; }

    public readonly record struct Range(float Low, float High)
    {
        public float At(float t) => Low + (High - Low) * t;
    }

    /// <summary>Straight lines between its points; 1 without any.</summary>
    public readonly record struct Curve(Vector2[]? Points)
    {
        public float End => Points is { Length: > 0 } ? Points[^1].X : 0;

        public float At(float seconds, float otherwise = 1)
        {
            if (Points is not { Length: > 0 } points) return otherwise;
            int next = 0;
            while (next < points.Length && points[next].X <= seconds) next++;
            if (next == 0) return points[0].Y;
            if (next == points.Length) return points[^1].Y;
            var (from, to) = (points[next - 1], points[next]);
            return from.Y + (to.Y - from.Y) * (seconds - from.X) / (to.X - from.X);
        }
    }
}
