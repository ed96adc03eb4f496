namespace GamePlay;

/// <summary>Seconds that an order may wait, phase after phase.</summary>
public sealed class TimeOrder
{
    public float timeHappy;
    public float timeSad;
    public float timeAngry;
    public float timeOut;
}
