using Newtonsoft.Json.Linq;

/// <summary>The envelope of an event from the chat server.</summary>
public sealed class GameSocketResultBase
{
    const string Source = "Chat";

    readonly string status;
    readonly JObject? data;

    public GameSocketResultBase(string json)
    {
        var envelope = JsonUtils.ReadOrLog<JObject>(json, Source);
        status = JsonUtils.TextOf(envelope?["status"]);
        data = JsonUtils.ReadOrLog<JObject>(JsonUtils.TextOf(envelope?["data"]), Source);
    }

    public bool IsSuccess => status == "0";

    /// <summary>A member of the data as text; empty if missing.</summary>
    public string this[string member] => JsonUtils.TextOf(data?[member]);

    /// <summary>The whole data as a record. Null if there is none or it cannot be read.</summary>
    public T? Read<T>() where T : class => data is { Count: > 0 } ? JsonUtils.ReadOrLog<T>(JsonUtils.TextOf(data), Source) : null;

    /// <summary>A member that holds JSON text. Null if it is missing or cannot be read.</summary>
    public T? Read<T>(string member) where T : class => JsonUtils.ReadOrLog<T>(this[member], Source);
}
