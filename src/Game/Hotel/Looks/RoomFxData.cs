/*
 * Ties a name to the node that RoomEffecter shows and hides.
 */
namespace GamePlay;

public sealed class RoomFxData
{
    public string fxName = "";
    public Node objShow = null!;
}
