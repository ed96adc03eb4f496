/// <summary>A file that the game can fetch, with the version that the server has.</summary>
public sealed class ModelDownload
{
    /// <summary>Where its version is kept once it is here.</summary>
    public string file_key = "";
    public string file_name = "";
    public string path_download = "";

    /// <summary>Below the data folder.</summary>
    public string path_save = "";
    public int version;

    /// <summary>Players with an older copy must fetch it before they play.</summary>
    public int require_version;
    public int is_zip;
    public int hotel_id;
    public string property = "normal";

    /// <summary>Further keys that get the same version.</summary>
    public List<string> list_key = [];
}
