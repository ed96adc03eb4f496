/// <summary>A component on the map screen that follows the game's state without listening to it.</summary>
public interface IMapButton
{
    /// <summary>Called every second, after a popup has closed and after a change of hotels, also while the button is hidden.</summary>
    void Refresh();
}
