/// <summary>
/// Holds the mini-games' rows, from which the hub makes its tiles in list order.
/// </summary>
public sealed class TableMiniGame
{
    public List<MiniGameModel> config = [];
}
