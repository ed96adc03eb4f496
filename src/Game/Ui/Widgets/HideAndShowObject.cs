/// <summary>Blinks, beginning hidden.</summary>
public sealed class HideAndShowObject : Component
{
    public float delay = 1;

    protected override void OnStart()
    {
        Node.Active = false;
        // Each tick flips the state, so one full blink takes twice the delay.
        Node.Every(delay, () => Node.Active = !Node.Active);
    }
}
