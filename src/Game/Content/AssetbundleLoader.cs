/// <summary>Gets ready, on other threads, what the first screens will show.</summary>
public static class AssetbundleLoader
{
    public static void PreloadAssetBundle()
    {
        var bundles = TableManager.Instance.tableBundleUi;
        int hotel = HotelDataManager.GetNewestMapDataCanPlay().hotel_id;
        if (bundles.mapBg.Find(m => m.hotelId == hotel) is { } map) Stage.Current.Layouts.Warm("Maps/" + map.bundleName);
        foreach (var common in bundles.ui.Where(u => u.isCommon == 1)) Stage.Current.Layouts.Warm(common.bundleName);
        Stage.Current.Pictures.WarmReader();
    }
}
