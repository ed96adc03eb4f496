using Newtonsoft.Json;

/// <summary>Every saved text, table and reply is read and written here.</summary>
public static class JsonUtils
{
    static readonly JsonSerializerSettings settings = new() { DateParseHandling = DateParseHandling.None };

    /// <summary>For the tool that packs the content: a member that no class knows is a fault.</summary>
    public static bool IsStrict { set => settings.MissingMemberHandling = value ? MissingMemberHandling.Error : MissingMemberHandling.Ignore; }

    /// <summary>Members are found by their exact name, else in any letter case. Bad text throws a <see cref="JsonException"/>.</summary>
    public static T? DeserializeObject<T>(string json) => JsonConvert.DeserializeObject<T>(json, settings);

    public static string SerializeObject(object? value, Formatting formatting = Formatting.None) =>
        JsonConvert.SerializeObject(value, formatting, settings);
}
