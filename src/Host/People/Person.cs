using System.Numerics;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// A jointed cut-out figure that stands with its feet on the node's pivot. It looks to the left; <see cref="FlipX"/>
/// turns it round. Later tracks win over earlier ones, bone by bone.
/// </summary>
public sealed class Person : Drawable
{
    /// <summary>The folder with its parts below "people", like "guest_lady" or "waiter_1".</summary>
    public string Look { get; set; } = "";

    /// <summary>How large a unit of the drawing is in the node's units. People in a hotel stand 1.9 high; set 1 in popups.</summary>
    public float UnitSize { get; set; } = .0063f;
    public bool FlipX { get; set; }
    public float TimeScale { get; set; } = 1;
    public bool Paused { get; set; }

    /// <summary>Whether a shadow lies on the ground.</summary>
    public bool Shadow { get; set; } = true;

    /// <summary>Starts an animation from its beginning. <paramref name="loop"/>: as authored if left out; <paramref name="ended"/> follows a single run.</summary>
    public void Play(string animation, int track = 0, bool? loop = null, Action? ended = null) { }

    public void Stop(int track) { }

    public string? PlayingOn(int track = 0) => null;

    /// <summary>Seconds of one run, also without a picture on screen; 0 if there is no such animation.</summary>
    public float LengthOf(string animation) => 0;

    /// <summary>Back to the setup pose, with all tracks above the first one cleared and the first one from its start.</summary>
    public void ResetPose() { }

    /// <summary>Puts a picture, or another part of the look, into a slot like "hold_left", "hold_right" or "carry"; null empties it.</summary>
    public void Put(string slot, string? picture, float scale = 1, Vector2 offset = default) { }

    /// <summary>Gives a slot back to the look and its animations.</summary>
    public void Release(string slot) { }

    /// <summary>A new node below this one that follows a bone, for bubbles and effects: "head", "top", "hand_left" ...</summary>
    public Node Anchor(string bone, Vector2 offset = default) => new(bone, Node);

    protected internal override void Draw(Painter painter) { }
}
