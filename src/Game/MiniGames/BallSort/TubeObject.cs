using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;

namespace Pexwick.MiniGame.BallSort.Data;

/// <summary>A tube on the screen.</summary>
public sealed class TubeObject : Component, IPressHandler
{
    /// <summary>Heights above the foot.</summary>
    const float FirstSlot = 62, SlotStep = 66, TopHeight = 354;

    public Image imgTube = null!;
    public Node glow = null!, fireworks = null!;
    public Action<TubeObject>? onClickTube;

    /// <summary>Its index in the row and on the board.</summary>
    public int id { get; set; }

    /// <summary>Where a lifted ball waits.</summary>
    public Vector2 PosTop => Node.Position + new Vector2(0, TopHeight);

    public Vector2 PosOf(int slot) => Node.Position + new Vector2(0, FirstSlot + SlotStep * slot);

    public void ShowRoom(int room) => imgTube.Picture = "games/BallSort/tube_" + room;

    void IPressHandler.Pressed(Pointer pointer) => onClickTube?.Invoke(this);
}
