using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>The envelope of every answer. The data may be a JSON token or anything that serializes, such as an anonymous object.</summary>
static class Reply
{
    public static JObject Ok(object? data = null) => Envelope("0", data, "");

    /// <summary>The request was understood but not granted.</summary>
    public static JObject Refused(object? data = null, string message = "", string status = "1") => Envelope(status, data, message);

    static JObject Envelope(string status, object? data, string message) => new()
    {
        ["status"] = status,
        ["msg"] = message,
        ["data"] = data == null ? new JObject() : data as JToken ?? JToken.FromObject(data),
    };
}
