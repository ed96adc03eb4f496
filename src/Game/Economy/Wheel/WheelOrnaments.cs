/// <summary>The wheel's chasing lights, and the pointer that each passing spoke pushes aside.</summary>
public sealed class WheelOrnaments : Component
{
    const float SliceDegrees = 45, Flick = 18, FlickSeconds = .08f;

    public Node wheel = null!, lights = null!, arrow = null!;

    float lastAngle, blink;

    protected override void OnStart() => lastAngle = wheel.Rotation;

    protected override void OnFrame(float seconds)
    {
        float angle = wheel.Rotation;
        // The wheel spins with a falling angle. When a new spin first lifts the angle back into 0
        // to 360, that jump is not taken for turning.
        bool turning = angle < lastAngle;
        // Going from 91 to 89 degrees changes the floor from 2 to 1, so a spoke has passed.
        if (turning && MathF.Floor(angle / SliceDegrees) != MathF.Floor(lastAngle / SliceDegrees)) arrow.Rotation = Flick;
        else arrow.Rotation = Math.Max(0, arrow.Rotation - Flick * seconds / FlickSeconds);
        lastAngle = angle;
        // Runs from 0 up to 2, so its whole part switches the lights between two positions.
        blink = (blink + seconds / (turning ? .1f : .5f)) % 2;
        lights.Rotation = (int)blink * SliceDegrees / 2;
    }
}
