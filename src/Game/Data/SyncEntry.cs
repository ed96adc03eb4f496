using Newtonsoft.Json;

/// <summary>What has changed in one saved text since the last push. The members are named as on the wire.</summary>
public sealed class SyncEntry
{
    [JsonProperty("ch", NullValueHandling = NullValueHandling.Ignore)]
    public Dictionary<string, object?>? changed;

    [JsonProperty("del", NullValueHandling = NullValueHandling.Ignore)]
    public List<string>? deleted;

    /// <summary>1: the server replaces its copy instead of merging.</summary>
    [JsonProperty("is_force", NullValueHandling = NullValueHandling.Ignore)]
    public int? isForce;
}
