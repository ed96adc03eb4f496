namespace Lobbyhop.Host.Drawing;

/// <summary>
/// An effect of "effects.json" at its node. What it throws lives on the screen, in canvas units, and stays behind when
/// the node moves on, unless the effect says otherwise.
/// </summary>
public sealed class Particles : Drawable
{
    public string Effect { get; set; } = "";

    /// <summary>Multiplies the authored size and speed.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Whether it starts each time it is shown.</summary>
    public bool PlayWhenShown { get; set; } = true;

    /// <summary>Whether new pieces are still to come.</summary>
    public bool Playing { get; private set; }

    /// <summary>Whether there is anything to see.</summary>
    public bool Visible => false;

    /// <summary>From the beginning; what is still in the air is gone.</summary>
    public void Play() => Playing = true;

    /// <summary>No new pieces; those in the air live out their time.</summary>
    public void Stop() => Playing = false;

    /// <summary>Throws pieces now, beside what plays.</summary>
    public void Emit(int count) { }

    protected internal override void Draw(Painter painter) { }
}
