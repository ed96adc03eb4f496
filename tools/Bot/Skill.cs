namespace Lobbyhop.Bot;

/// <summary>How somebody plays. 0.3 seconds stand for a quick, 0.8 for a normal and 1.5 for a slow player.</summary>
/// <param name="Reaction">Seconds from seeing something to the tap, and between two taps.</param>
public sealed record Skill(float Reaction)
{
    /// <summary>How many jobs the player gives the waiter ahead.</summary>
    public int Ahead => Reaction < .5f ? 3 : Reaction < 1.2f ? 2 : 1;
}
