namespace Lobbyhop.Host.Drawing;

/// <summary>An animation that plays on a person, and how far it is.</summary>
sealed class Track
{
    Action? ended;

    public string? Name { get; private set; }
    public RigAnimation? Animation { get; private set; }
    public float Time { get; private set; }
    public bool Loop { get; private set; }
    public bool Over => Animation != null && !Loop && Time >= Animation.Length;

    public void Start(string name, RigAnimation? animation, bool loop, Action? ended)
    {
        (Name, Animation, Time, Loop, this.ended) = (name, animation, 0, loop, ended);
    }

    public void Clear() => (Name, Animation, ended) = (null, null, null);

    /// <summary>The same animation as another look does it.</summary>
    public void Change(RigAnimation? animation) => Animation = animation;

    /// <summary>
    /// Advances the track. Walk cycles advance by the distance covered instead of by time, so that the feet never slide.
    /// </summary>
    /// <returns>The callback to run if a non-looping animation has just ended.</returns>
    public Action? Step(float seconds, float way, float stride)
    {
        if (Animation == null || Over) return null;
        float ground = Animation.Stride * stride;
        Time += way > 0 && ground > 0 ? way / ground : seconds;
        if (Loop) Time %= Animation.Length;
        if (!Over) return null;
        var done = ended;
        ended = null;
        return done;
    }

    public void Apply(Pose pose) => Animation?.Apply(pose, Time, Loop);
}
