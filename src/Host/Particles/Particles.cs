/*
 * Emits, moves and draws the pieces of one effect, whose data is looked up by name when first
 * needed. Play empties the list and throws the first burst; from then on OnFrame throws what is
 * due, moves the pieces and drops those that are over, and Draw shows the rest without changing
 * them. Pieces live in canvas units with y up, and only Draw brings them into the node's space.
 * Once nothing is emitted and no piece is left the effect is over, and with DestroyWhenOver its
 * node goes too.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Lobbyhop.Host.Layouts;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// Plays an effect of effects/ on its node. Particles are sized in canvas units whatever the node's scale, and stay behind when the
/// node moves, unless the effect follows it.
/// </summary>
public sealed class Particles : Drawable
{
    /// <summary>Seconds in which endless pieces fade when the effect is stopped.</summary>
    const float FadeWhenStopped = .4f;

    struct Piece
    {
        /// <summary>From the thing or the middle of the world, in canvas units, y up.</summary>
        public Vector2 Place, Speed;
        /// <summary>
        /// Age stands still until Delay has run out. Angle is in degrees, Swing a random phase from
        /// 0 to 1 that keeps pieces from rocking and flipping in step.
        /// </summary>
        public float Age, Delay, Size, Angle, Turn, Swing;
        public int Index;
        public bool Mirrored;
    }

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    readonly List<Piece> pieces = [];
    string name = "";
    Effect? effect;
    /// <summary>
    /// Filled at the first drawing; a null entry is a picture that was not found, and its pieces
    /// are skipped.
    /// </summary>
    Sprite?[] sprites = [];
    /// <summary>
    /// Pieces thrown since Play. The count becomes a piece's Index, which settles its picture,
    /// color, side and share of the angle.
    /// </summary>
    int thrown;
    /// <summary>
    /// Seconds to the next burst, and seconds since an endless effect was stopped; all its pieces
    /// fade together by the latter.
    /// </summary>
    float nextThrow, fading;

    [Names("effect")]
    public string Effect
    {
        get => name;
        // Data and sprites of the old name are dropped and looked up again at the next use; live
        // pieces stay.
        set => (name, effect, sprites) = (value, null, []);
    }

    /// <summary>Multiplies sizes and speeds.</summary>
    public float Size { get; set; } = 1;

    /// <summary>The other way round; on a <see cref="Person"/> that happens by itself.</summary>
    public bool Flip { get; set; }

    /// <summary>Whether it starts each time it is shown.</summary>
    public bool PlayWhenShown { get; set; } = true;

    /// <summary>Whether more particles will be emitted.</summary>
    public bool Playing { get; private set; }

    /// <summary>Whether there is nothing left to see.</summary>
    public bool Over => !Playing && pieces.Count == 0;

    internal bool DestroyWhenOver { get; init; }

    Effect? Data => effect ??= name == "" ? null : Stage.EffectTable.Find(name);
    /// <summary>
    /// Also looks at the parent, because Effects.Show puts the effect on a child node of its own.
    /// </summary>
    Person? Person => Get<Person>() ?? Node.Parent?.Get<Person>();
    bool Flipped => Flip != (Person?.FlipX ?? false);

    /// <summary>Restarts the effect and removes its live particles.</summary>
    public void Play()
    {
        // Playing must be set before Throw, which does nothing otherwise. With nextThrow at 0 the
        // first burst comes at once, not a frame later.
        pieces.Clear();
        (Playing, nextThrow, fading, thrown) = (true, 0, 0, 0);
        Throw(0);
    }

    /// <summary>Stops emitting; live particles finish their life.</summary>
    public void Stop() => Playing = false;

    protected internal override void OnEnable()
    {
        if (PlayWhenShown) Play();
    }

    protected internal override void OnDisable()
    {
        pieces.Clear();
        Playing = false;
        if (DestroyWhenOver) Node.Destroy();
    }

    protected internal override void OnFrame(float seconds)
    {
        if (Data is not { } effect) return;
        Throw(seconds);
        if (effect.Life == 0 && !Playing) fading += seconds;
        // Taken only after Throw, since adding pieces may give the list a new array. Survivors
        // move to the front in their order: if the second of three is over, the third takes its
        // slot and the last slot is cut off.
        var all = CollectionsMarshal.AsSpan(pieces);
        int kept = 0;
        for (int i = 0; i < all.Length; i++)
        {
            Move(effect, ref all[i], seconds);
            if (!IsOver(effect, all[i])) all[kept++] = all[i];
        }
        pieces.RemoveRange(kept, pieces.Count - kept);
        if (Over && DestroyWhenOver) Node.Destroy();
    }

    void Throw(float seconds)
    {
        if (!Playing || Data is not { } effect) return;
        nextThrow -= seconds;
        // Adding to the rest keeps the rhythm whatever the frame length. With Every at .1 and .05
        // s to go, a step of .2 s leaves -.15, throws two bursts and ends at .05. Without Every, a
        // limited effect stops after one burst, while an endless one keeps Playing, and so is not
        // over, until it is stopped.
        while (nextThrow <= 0 && Playing)
        {
            for (int i = 0; i < effect.Count; i++) Add(effect, i * effect.Gap);
            if (effect.Every > 0) nextThrow += effect.Every;
            else if (effect.Life > 0) Playing = false;
            else nextThrow = float.PositiveInfinity;
        }
    }

    void Add(Effect effect, float delay)
    {
        var random = Stage.Random;
        float luck = random.NextSingle();
        int index = thrown++;
        // Two reversals cancel out: an odd piece of a mirrored effect on a flipped person flies
        // the normal way.
        bool mirrored = Flipped != (effect.Mirror && index % 2 == 1);
        // Around is the full width of the spread: .4 around .5 gives .3 to .7.
        var at = effect.At + effect.Around * new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f);
        // Endless full-screen effects start with particles all over the screen.
        if (effect is { Screen: true, Life: 0 }) at = new(random.NextSingle(), random.NextSingle());
        if (mirrored) at.X = 1 - at.X;
        // The particles of a burst divide the angle evenly, so that there are no gaps.
        float way = (effect.Way + effect.Spread * ((index % effect.Count + random.NextSingle()) / effect.Count - .5f)) * MathF.PI / 180;
        // With Way 90, Spread 40 and Count 4 the first piece flies at 70 to 80 degrees, the second
        // at 80 to 90. Mirroring turns only the horizontal part.
        var ahead = new Vector2(mirrored ? -MathF.Cos(way) : MathF.Cos(way), MathF.Sin(way));
        var shift = effect.Shift * new Vector2(mirrored ? -1 : 1, 1);
        // The place is taken now even for a delayed piece, so unless it follows, it starts where
        // the emitter was at the burst.
        pieces.Add(new()
        {
            Place = PlaceOn(effect, at) + shift * Size,
            Speed = ahead * effect.Speed.At(luck) * Size,
            Delay = delay,
            Size = effect.Size.At(luck) * Size,
            Angle = effect.Fan ? 360f * index / effect.Count : effect.Angle.At(random.NextSingle()),
            Turn = effect.Fan || index % 2 == 0 ? effect.Turn : -effect.Turn,
            Swing = random.NextSingle(),
            Index = index,
            Mirrored = mirrored,
        });
    }

    /// <summary>A point of the thing, from 0, 0 to 1, 1, in canvas units.</summary>
    Vector2 PlaceOn(Effect effect, Vector2 at)
    {
        if (effect.Screen) return (at - new Vector2(.5f)) * new Vector2(View.Width, View.Height);
        var box = Node.Box;
        if (box.Width == 0 && Person is { } person)
        {
            // A person's node without a width gets a box from the feet up, half as wide as high: a
            // top at 2 gives -.5 to .5 across and 0 to 2 up.
            float height = person.PlaceOf("top").Y;
            box = new(-height * .25f, 0, height * .5f, height);
        }
        var place = Node.ToWorld(new Vector2(box.X, box.Y) + box.Size * at);
        // A following piece is kept relative to the node, whose position Draw adds again as the
        // origin.
        return (effect.Follow ? place - Node.WorldPosition : place) / View.CanvasScale;
    }

    static void Move(Effect effect, ref Piece piece, float seconds)
    {
        piece.Delay -= seconds;
        if (piece.Delay > 0) return;
        piece.Age += seconds;
        piece.Speed.Y -= effect.Gravity * seconds;
        // The limit of 1 keeps a long step from overshooting. With Drag 5, a step of .1 s closes
        // half the gap to the falling speed, and one of .2 s or more all of it.
        if (effect.Drag > 0) piece.Speed += (new Vector2(0, -effect.Fall) - piece.Speed) * Math.Min(1, effect.Drag * seconds);
        piece.Place += piece.Speed * seconds;
        piece.Angle += piece.Turn * seconds;
        if (effect is { Screen: true, Life: 0 }) ComeRoundAgain(ref piece);
    }

    static void ComeRoundAgain(ref Piece piece)
    {
        // The borders lie two piece sizes outside the screen, so that the jump to the other side
        // is not seen.
        float right = View.Width / 2 + piece.Size * 2, top = View.Height / 2 + piece.Size * 2;
        if (piece.Place.Y < -top) piece.Place.Y += top * 2;
        if (Math.Abs(piece.Place.X) > right) piece.Place.X -= MathF.CopySign(right * 2, piece.Place.X);
    }

    bool IsOver(Effect effect, in Piece piece) => effect.Life > 0 ? piece.Age >= effect.Life : fading >= FadeWhenStopped;

    protected internal override void Draw(Painter painter)
    {
        // A node scaled to zero has no inverse, so nothing is drawn.
        if (pieces.Count == 0 || Data is not { } effect || !Matrix3x2.Invert(Node.World, out var toNode)) return;
        if (sprites.Length == 0) sprites = effect.Pictures.Select(p => Stage.Pictures.Find("brand/fx/" + p)).ToArray();
        var origin = effect.Follow ? Node.WorldPosition : default;
        toNode *= Matrix3x2.CreateScale(1, -1);
        float pixels = painter.DrawingScale * View.CanvasScale / Node.World.M22;
        foreach (ref readonly var piece in CollectionsMarshal.AsSpan(pieces))
            if (piece.Delay <= 0) Draw(painter, effect, piece, origin, toNode, pixels);
    }

    void Draw(Painter painter, Effect effect, in Piece piece, Vector2 origin, in Matrix3x2 toNode, float pixels)
    {
        // With Frames at .1 and three pictures, age .15 shows the second; the last one stays once
        // all had their turn.
        int picture = effect.Frames > 0 ? Math.Min((int)(piece.Age / effect.Frames), sprites.Length - 1) : piece.Index % sprites.Length;
        if (sprites[picture] is not { } sprite) return;
        // In an endless effect the opacity curve repeats: if it ends at 4 s, a piece aged 9 s is
        // at 1 s.
        float age = effect.Life == 0 && effect.Opacity.End > 0 ? piece.Age % effect.Opacity.End : piece.Age;
        float opacity = effect.Opacity.At(age) * (1 - fading / FadeWhenStopped), scale = piece.Size * effect.Scale.At(piece.Age);
        if (opacity <= 0 || scale <= 0) return;

        // Small pieces swing more slowly.
        float swing = (piece.Age / effect.Swing * (.5f + piece.Size / effect.Size.High / Size / 2) + piece.Swing) * MathF.Tau;
        // Sine for the way and cosine for the tilt: a piece leans most in the middle of its swing
        // and is level at the ends.
        var place = piece.Place + new Vector2(effect.Sway * MathF.Sin(swing), effect.Lift.At(piece.Age, 0)) * Size;
        float angle = piece.Angle + effect.Rock * MathF.Cos(swing);
        float back = effect.Flips > 0 ? MathF.Cos((piece.Age * effect.Flips + piece.Swing) * MathF.Tau) : 1;
        var size = new Vector2(1, sprite.Size.Y / sprite.Size.X);
        // The order matters: the picture, one unit wide, is sized and flipped, then turned, then
        // moved, and last taken from the world into the node, which undoes the node's own scale.
        painter.Enter(Matrix3x2.CreateScale((piece.Mirrored ? -scale : scale) * View.CanvasScale, -scale * back * View.CanvasScale)
            * Matrix3x2.CreateRotation(angle * MathF.PI / 180) * Matrix3x2.CreateTranslation(place * View.CanvasScale + origin) * toNode);

        // All pieces share the picture in its largest size.
        float largest = effect.Size.High * Size * pixels;
        if (painter.ImageOf(sprite, largest * size.X, largest * size.Y) is not { } image) return;
        var paint = painter.PaintForPicture(effect.Colors[piece.Index % effect.Colors.Length] * Tint with { A = Tint.A * opacity });
        if (effect.Light) paint.BlendMode = SKBlendMode.Plus;
        // The pivot counts from the picture's top left corner and lands on the piece's place.
        painter.Canvas.DrawImage(image, SKRect.Create(-effect.Pivot.X * size.X, -effect.Pivot.Y * size.Y, size.X, size.Y), smooth, paint);
        // The paint is the painter's, so additive blending must not stay on it for the next
        // picture.
        paint.BlendMode = SKBlendMode.SrcOver;
    }

    /// <summary>Effects are never in the way of a touch.</summary>
    protected internal override bool Hit(Vector2 point) => false;
}
