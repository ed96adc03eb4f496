/// <summary>A pack of pictures, sounds or layouts.</summary>
public sealed class AssetBundleConfig
{
    public string bundleName = "";

    /// <summary>Beside the program.</summary>
    public string localPath = "";

    /// <summary>Below the data folder.</summary>
    public string downloadPath = "";

    /// <summary>1: loaded at the start.</summary>
    public int isCommon;
    public int hotelId;
}
