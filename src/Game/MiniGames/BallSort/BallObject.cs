using Lobbyhop.Host.Drawing;

namespace Pexwick.MiniGame.BallSort.Data;

public sealed class BallObject : Component
{
    Sequence? flight;

    /// <param name="type">Its colour.</param>
    public void Init(int type)
    {
        Node.Active = true;
        Get<Image>()!.Picture = "games/BallSort/balls/" + type;
    }

    /// <summary>Begins a new flight. One that is under way lands first, with all that follows from it.</summary>
    public Sequence Fly()
    {
        Land();
        return flight = Node.Sequence();
    }

    public void Land() => flight?.Complete();
}
