using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>Every saved text, table and reply is read and written here.</summary>
public static class JsonUtils
{
    static readonly JsonSerializerSettings settings = new() { DateParseHandling = DateParseHandling.None };

    /// <summary>A member that is null is as good as none: it keeps its default.</summary>
    static readonly JsonSerializerSettings reading =
        new() { DateParseHandling = DateParseHandling.None, NullValueHandling = NullValueHandling.Ignore };

    /// <summary>For the tool that packs the content: a member that no class knows is a fault.</summary>
    /// <param name="converters">They may refuse more.</param>
    public static void BeStrict(params JsonConverter[] converters)
    {
        reading.MissingMemberHandling = MissingMemberHandling.Error;
        reading.Converters = converters;
    }

    /// <summary>Members are found by their exact name, else in any letter case. Bad text throws a <see cref="JsonException"/>.</summary>
    public static T? DeserializeObject<T>(string json) => JsonConvert.DeserializeObject<T>(json, reading);

    /// <summary>For texts from outside: null if it is empty, and null with a line in the log if it cannot be read.</summary>
    public static T? ReadOrLog<T>(string json, string source) where T : class
    {
        try
        {
            return DeserializeObject<T>(json);
        }
        catch (JsonException e)
        {
            Log.Error(e, source);
            return null;
        }
    }

    public static string SerializeObject(object? value, Formatting formatting = Formatting.None) =>
        JsonConvert.SerializeObject(value, formatting, settings);

    /// <summary>Sets those members of an object that the JSON has.</summary>
    public static void Fill(object target, JObject json)
    {
        using var reader = json.CreateReader();
        JsonSerializer.CreateDefault(reading).Populate(reader, target);
    }

    /// <summary>The text of a JSON text, the JSON of anything else; empty for none.</summary>
    public static string TextOf(JToken? value) => value switch
    {
        null or { Type: JTokenType.Null } => "",
        JValue { Type: JTokenType.String } text => (string)text!,
        _ => SerializeObject(value),
    };
}
