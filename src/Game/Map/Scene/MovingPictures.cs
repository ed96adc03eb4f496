/// <summary>Lets the pictures in it move for ever, each around its own place and at its own time: waves, birds, smoke.</summary>
public sealed class MovingPictures : Component
{
    readonly List<(Node Node, Vector2 At, Vector2 Scale)> pictures = [];
    SmoothCurve x = null!, y = null!, scale = null!, turn = null!, opacity = null!;
    float time, length;

    public List<MovingPictureKey> keys = [];

    /// <summary>Goes back the way it came; else it starts again from the first key.</summary>
    public bool swings;

    /// <summary>Drawn looking where it goes at first, the picture is mirrored on the way back.</summary>
    public bool turnsRound;

    /// <summary>Seconds that it stays at its last key.</summary>
    public float rest;

    protected override void OnCreate()
    {
        length = keys[^1].at;
        x = Curve(static k => k.by.X);
        y = Curve(static k => k.by.Y);
        scale = Curve(static k => k.scale);
        turn = Curve(static k => k.turn);
        opacity = Curve(static k => k.opacity);
        foreach (var picture in Node.Children) pictures.Add((picture, picture.At, picture.Scale));
        Move();
    }

    SmoothCurve Curve(Func<MovingPictureKey, float> value) =>
        new([.. keys.Select(static k => k.at)], [.. keys.Select(value)], restsAtEnds: swings);

    protected override void OnFrame(float seconds)
    {
        time += seconds;
        Move();
    }

    void Move()
    {
        float round = (swings ? 2 * length : length) + rest;
        for (int i = 0; i < pictures.Count; i++)
        {
            float t = (time + round * i / pictures.Count) % round;
            bool back = swings && t > length + rest;
            t = back ? round - t : Math.Min(t, length);
            var (node, at, size) = pictures[i];
            node.At = at + new Vector2(x.At(t), y.At(t));
            node.Scale = size * scale.At(t) * (turnsRound && back ? new Vector2(-1, 1) : Vector2.One);
            node.Rotation = turn.At(t);
            node.Opacity = opacity.At(t);
        }
    }
}
