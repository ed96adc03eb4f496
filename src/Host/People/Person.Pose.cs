using System.Numerics;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

public sealed partial class Person
{
    static readonly Color shadowColor = Color.Parse("5a2a3a40");

    /// <summary>No part reaches farther from its joint, in the drawing's units.</summary>
    const float Reach = 220;

    Pose? pose;
    float[] oldPose = [];
    float changed = SoftChange;
    bool poseKnown, seen;

    /// <summary>A thing that the game has put into a slot.</summary>
    sealed record Held(string? Picture, float Scale, Vector2 Offset)
    {
        public Sprite? Sprite => field ??= Picture == null ? null : Stage.Current.Pictures.Find(Picture);
    }

    /// <summary>
    /// Puts a picture into a slot like "hold_left", "hold_right" or "carry"; null empties it. The offset is in the node's units,
    /// before it is flipped.
    /// </summary>
    public void Put(string slot, string? picture, float scale = 1, Vector2 offset = default) => held[slot] = new(picture, scale, offset);

    /// <summary>Gives a slot back to the look and its animations.</summary>
    public void Release(string slot) => held.Remove(slot);

    /// <summary>Where a bone is now, in the node's space.</summary>
    public Vector2 PlaceOf(string bone) => ToNode(BoneNow(bone).Translation);

    /// <summary>How a bone is turned now, in degrees counter-clockwise.</summary>
    public float TurnOf(string bone)
    {
        var m = BoneNow(bone);
        float turn = MathF.Atan2(m.M12, m.M11) * 180 / MathF.PI;
        return FlipX ? turn : -turn;
    }

    Vector2 ToNode(Vector2 drawing) => new Vector2(FlipX ? -drawing.X : drawing.X, -drawing.Y) * UnitSize;

    Matrix3x2 BoneNow(string bone)
    {
        if (Outfit is not { } outfit) return Matrix3x2.Identity;
        int index = outfit.Rig.BoneIndex(bone);
        return index < 0 ? Matrix3x2.Identity : PoseOf(outfit).Bones[index];
    }

    /// <summary>Stores the current pose, from which the next animation blends.</summary>
    void KeepPose()
    {
        if (pose == null || !seen) return;
        if (oldPose.Length != pose.Values.Length) oldPose = new float[pose.Values.Length];
        pose.Values.CopyTo(oldPose, 0);
        changed = 0;
        poseKnown = false;
    }

    /// <summary>Clears the last pose, so that a re-enabled person does not blend from it.</summary>
    void ForgetPose()
    {
        changed = SoftChange;
        poseKnown = seen = false;
    }

    void Age(float seconds)
    {
        changed += seconds;
        poseKnown = false;
    }

    Pose PoseOf(Outfit outfit)
    {
        if (pose != null && poseKnown) return pose;
        pose ??= new(outfit.Rig);
        pose.Rest();
        tracks[0].Apply(pose);
        ending.Apply(pose);
        for (int i = 1; i < tracks.Count; i++) tracks[i].Apply(pose);
        if (changed < SoftChange && oldPose.Length == pose.Values.Length) pose.MixFrom(oldPose, changed / SoftChange);
        pose.Place(outfit.Joints);
        poseKnown = seen = true;
        return pose;
    }

    protected internal override void Draw(Painter painter)
    {
        if (Outfit is not { } outfit) return;
        var pose = PoseOf(outfit);
        var size = Matrix3x2.CreateScale(FlipX ? -UnitSize : UnitSize, UnitSize);
        painter.Enter(size);
        if (Shadow && outfit.Rig.Shadow is { } shadow)
        {
            // The shadow stays on the ground and shrinks during a jump.
            shadow *= 1 + Math.Clamp(pose.Bones[0].M32, -100, 0) / 160;
            painter.Canvas.DrawOval(0, 0, shadow.X, shadow.Y, painter.Paint(shadowColor * Tint));
        }
        // Parts overlap, so a person fades and takes a tint as a whole.
        bool whole = Tint != Color.White || painter.Opacity < 1;
        if (whole) painter.Canvas.SaveLayer(BoundsOf(pose), painter.PaintForPicture(Tint));
        DrawParts(painter, outfit, pose, size);
        if (whole) painter.Canvas.Restore();
    }

    void DrawParts(Painter painter, Outfit outfit, Pose pose, in Matrix3x2 size)
    {
        float pixelsPerUnit = painter.DrawingScale * UnitSize;
        if (painter.Deferred is { } jobs && !outfit.HasSheetFor(pixelsPerUnit))
        {
            jobs.Add(outfit, pixelsPerUnit);
            return;
        }
        var sheet = outfit.SheetFor(pixelsPerUnit);
        for (int i = 0; i < pose.Parts.Length; i++)
        {
            var slot = outfit.Rig.Slots[i];
            if (held.Count > 0 && held.TryGetValue(slot.Name, out var thing))
            {
                // A held picture stays upright.
                painter.Enter(Matrix3x2.CreateTranslation(pose.Bones[slot.Bone].Translation) * size);
                if (thing.Sprite != null) DrawHeld(painter, thing, slot, pixelsPerUnit);
                continue;
            }
            int part = pose.Parts[i];
            if (part < 0 || sheet.Target[part].IsEmpty) continue;
            painter.Enter(Matrix3x2.CreateTranslation(slot.At) * pose.Bones[slot.Bone] * size);
            painter.Canvas.DrawImage(sheet.Rendition.Image, sheet.Source[part], sheet.Target[part], Painter.Smooth);
        }
    }

    void DrawHeld(Painter painter, Held thing, Slot slot, float pixelsPerUnit)
    {
        var sprite = thing.Sprite!;
        var size = sprite.Size * (slot.Hold > 0 ? slot.Hold / sprite.Size.Y : 1) * thing.Scale;
        if (painter.ImageOf(sprite, size.X * pixelsPerUnit, size.Y * pixelsPerUnit) is not { } image) return;
        var (x, y) = (thing.Offset.X / UnitSize - size.X / 2, -thing.Offset.Y / UnitSize - size.Y * slot.Grip);
        painter.Canvas.DrawImage(image, SKRect.Create(x, y, size.X, size.Y), Painter.Smooth);
    }

    static SKRect BoundsOf(Pose pose)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var bone in pose.Bones) (low, high) = (Vector2.Min(low, bone.Translation), Vector2.Max(high, bone.Translation));
        return new(low.X - Reach, low.Y - Reach, high.X + Reach, high.Y + Reach);
    }
}
