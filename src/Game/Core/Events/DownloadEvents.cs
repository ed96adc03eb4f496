// Packages of hotels.

public struct BundleDownloadingEvent(int hotel_id, float progress)
{
    public int hotel_id = hotel_id;
    public float progress = progress;
}

public struct BundleDownloadCompleted(int hotel_id)
{
    public int hotel_id = hotel_id;
}

public struct BundleDownloadError(int hotel_id)
{
    public int hotel_id = hotel_id;
}

// Other files, by their key in the manifest.

public struct FileDownloadingEvent(string fileKey, float progress)
{
    public string fileKey = fileKey;
    public float progress = progress;
}

/// <summary>The file is there and unpacked.</summary>
public struct FileDownloadFinishEvent(string fileKey)
{
    public string fileKey = fileKey;
}

public struct FileDownloadErrorEvent(string fileKey)
{
    public string fileKey = fileKey;
}
