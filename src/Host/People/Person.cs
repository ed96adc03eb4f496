using System.Numerics;
using Lobbyhop.Host.Layouts;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// A jointed cut-out figure that stands with its feet on the node's pivot. It looks to the left; <see cref="FlipX"/>
/// turns it round. Later tracks win over earlier ones, bone by bone. Walking and running feet keep pace with the node.
/// </summary>
public sealed partial class Person : Drawable
{
    const float SoftChange = .1f;

    readonly List<Track> tracks = [new()];
    /// <summary>Plays the previous animation's ending, above the first track and below the others.</summary>
    readonly Track ending = new();
    readonly Dictionary<string, Held> held = [];
    string look = "";
    Outfit? outfit;
    float? unitSize;
    Vector2 lastPlace;

    /// <summary>"guest_lady" or "waiter_1" from the folder people, or "piggy_bank" from the folder figures.</summary>
    [Names("person")]
    public string Look
    {
        get => look;
        set
        {
            if (look == value) return;
            (look, outfit, pose) = (value, null, null);
            ending.Clear();
            foreach (var track in tracks)
                if (track.Name != null) track.Change(Find(track.Name));
        }
    }

    /// <summary>What plays on the first track; setting it starts it.</summary>
    [Names("animation")]
    public string Animation
    {
        get => PlayingOn() ?? "";
        set => Play(value);
    }

    /// <summary>
    /// How large a unit of the drawing is in the node's units. By itself people stand 1.9 high, as in a hotel; in popups set 1.
    /// </summary>
    public float UnitSize
    {
        get => unitSize ?? Outfit?.Rig.UnitSize ?? 1;
        set => unitSize = value;
    }

    public bool FlipX { get; set; }
    public float TimeScale { get; set; } = 1;
    public bool Paused { get; set; }

    /// <summary>Whether a shadow lies on the ground.</summary>
    public bool Shadow { get; set; } = true;

    internal bool Loops => tracks[0].Loop;
    Outfit? Outfit => outfit ??= look == "" ? null : Stage.Wardrobe.Find(look);

    /// <summary>
    /// Starts an animation from its beginning. <paramref name="loop"/>: as authored if left out; <paramref name="ended"/> follows a
    /// single run.
    /// </summary>
    public void Play(string animation, int track = 0, bool? loop = null, Action? ended = null)
    {
        KeepPose();
        while (tracks.Count <= track) tracks.Add(new());
        var next = Find(animation);
        if (track == 0) End(tracks[0].Animation, next);
        tracks[track].Start(animation, next, loop ?? next?.Loop ?? false, ended);
    }

    public void Stop(int track)
    {
        if (PlayingOn(track) == null) return;
        KeepPose();
        tracks[track].Clear();
    }

    public string? PlayingOn(int track = 0) => track < tracks.Count ? tracks[track].Name : null;

    /// <summary>Seconds of one run, also without a picture on screen; 0 if there is no such animation.</summary>
    public float LengthOf(string animation) => Find(animation)?.Length ?? 0;

    /// <summary>Clears all tracks but the first, which goes on.</summary>
    public void ResetPose()
    {
        KeepPose();
        for (int i = 1; i < tracks.Count; i++) tracks[i].Clear();
        ending.Clear();
    }

    RigAnimation? Find(string animation)
    {
        if (Outfit is not { } outfit) return null;
        if (outfit.Animation(animation) is { } found) return found;
        Log.Error($"{look} has no animation '{animation}'.");
        return null;
    }

    void End(RigAnimation? last, RigAnimation? next)
    {
        ending.Clear();
        if (last?.Ending is { } name && next is { Loop: true } && next.Ending != name) ending.Start(name, Find(name), false, null);
    }

    protected internal override void OnEnable()
    {
        lastPlace = Node.WorldPosition;
        ForgetPose();
    }

    protected internal override void OnFrame(float seconds)
    {
        var place = Node.WorldPosition;
        float way = Vector2.Distance(place, lastPlace);
        lastPlace = place;
        if (Paused || Outfit is not { } outfit) return;

        float stride = outfit.StrideScale * UnitSize * Node.World.M22;
        Action? done = null;
        foreach (var track in tracks) done += track.Step(seconds * TimeScale, way, stride);
        ending.Step(seconds * TimeScale, 0, stride);
        Age(seconds);
        for (int i = 1; i < tracks.Count; i++) ClearIfOver(tracks[i]);
        ClearIfOver(ending);
        Stage.GuardAll(done);
    }

    /// <summary>A finished overlay track is cleared; the first track keeps its last pose.</summary>
    void ClearIfOver(Track track)
    {
        if (!track.Over) return;
        KeepPose();
        track.Clear();
    }
}
