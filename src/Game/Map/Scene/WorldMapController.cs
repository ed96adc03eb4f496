/// <summary>Shows the landscape of one hotel.</summary>
public sealed class WorldMapController : Component
{
    int wanted;

    public Node mapRoot = null!;

    /// <summary>The landscape that is shown.</summary>
    public Node? currentMap { get; private set; }

    public void InitMap(int mapId)
    {
        wanted = mapId;
        LoadMapPrefab(mapId, map =>
        {
            // Of two hotels chosen quickly, the last one counts.
            if (wanted != mapId) map?.Destroy();
            else if (map == null) Log.Error($"Map {mapId}NULL");
            else Show(map);
        });
    }

    void Show(Node map)
    {
        currentMap?.Destroy();
        currentMap = map;
        map.Parent = mapRoot;
        if (map.Get<WorldMapItem>() is not { } item || MapCameraController.Instance is not { } camera) return;
        camera.SetBound(item.topLimit, item.bottomLimit, item.rightLimit, item.leftLimit);
        camera.LookAt(item.start);
        camera.UpdateScreenSize(item.default_scale);
    }

    public void LoadMapPrefab(int mapId, Action<Node?> onLoaded)
    {
        string layout = "Maps/" + TableManager.Instance.tableBundleUi.mapBg.Find(m => m.hotelId == mapId)?.bundleName;
        onLoaded(Stage.Layouts.Has(layout) ? Stage.Layouts.Make(layout) : null);
    }
}
