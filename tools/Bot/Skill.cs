namespace Lobbyhop.Bot;

/// <summary>How somebody plays. 0.3 seconds stand for a quick, 0.8 for a normal and 1.5 for a slow player.</summary>
/// <param name="Reaction">Seconds from seeing something to the tap.</param>
public sealed record Skill(float Reaction)
{
    /// <summary>How many jobs the player gives the waiter ahead: who is quick can decide late, who is slow does not see far.</summary>
    public int Ahead => Reaction switch { < .5f => 2, < 1.2f => 4, _ => 3 };

    /// <summary>Everybody has better and worse days.</summary>
    public Skill Today(Random random) => new(Reaction * (.8f + .5f * random.NextSingle()));
}
