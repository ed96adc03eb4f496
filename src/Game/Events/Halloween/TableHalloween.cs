/*
 * Wraps the candy board's configuration together with its event type.
 */
using EventHalloween;

public sealed class TableHalloween
{
    public HalloweenConfig halloweenConfig = new();
    public string event_type = "halloween";
}
