/// <summary>Shows the landscape of one hotel.</summary>
public sealed class WorldMapController : Component
{
    public Node mapRoot = null!;

    /// <summary>The landscape that is shown.</summary>
    public Node? currentMap { get; private set; }

    public void InitMap(int mapId)
    {
        // Without a layout the error is logged and the earlier landscape stays, because Show is
        // what destroys it.
        if (LoadMapPrefab(mapId) is { } map) Show(map);
        else Log.Error($"Map {mapId}NULL");
    }

    void Show(Node map)
    {
        currentMap?.Destroy();
        currentMap = map;
        // A landscape without WorldMapItem is still shown, but the camera keeps its former limits
        // and position.
        if (map.Get<WorldMapItem>() is not { } item || MapCameraController.Instance is not { } camera) return;
        camera.SetBound(item.topLimit, item.bottomLimit, item.rightLimit, item.leftLimit);
        camera.UpdateScreenSize(item.default_scale);
        camera.LookAt(item.start);
    }

    Node? LoadMapPrefab(int mapId)
    {
        // A hotel missing from the table leaves only "Maps/", so the layout is checked before it
        // is made.
        string layout = "Maps/" + TableManager.Instance.tableBundleUi.mapBg.Find(m => m.hotelId == mapId)?.bundleName;
        return Stage.Layouts.Has(layout) ? Stage.Layouts.Make(layout, mapRoot) : null;
    }
}
