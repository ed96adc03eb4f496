using System.Numerics;
using Lobbyhop.Host.Storage;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Host.Drawing;

/// <summary>The effects in the files of effects/ by name.</summary>
sealed class EffectTable(Content content)
{
    static readonly JsonSerializer reader = JsonSerializer.Create(new()
    {
        MissingMemberHandling = MissingMemberHandling.Error,
        Converters =
        {
            new Value<Effect.Range>(t => t is JArray ? new((float)t[0]!, (float)t[1]!) : new((float)t, (float)t)),
            new Value<Effect.Curve>(t => new(t.Select(Point).ToArray())),
            new Value<Vector2>(Point),
            new Value<Color>(t => Color.Parse((string)t!)),
        },
    });

    readonly Lazy<Dictionary<string, Effect>> effects = new(() => Read(content));

    public IEnumerable<string> Names => effects.Value.Keys;
    public bool Has(string name) => effects.Value.ContainsKey(name);

    /// <summary>Null if there is no such effect, which is logged.</summary>
    public Effect? Find(string name)
    {
        if (effects.Value.TryGetValue(name, out var effect)) return effect;
        Log.Error($"There is no effect '{name}'.");
        return null;
    }

    static Dictionary<string, Effect> Read(Content content)
    {
        var effects = new Dictionary<string, Effect>(StringComparer.OrdinalIgnoreCase);
        foreach (var (name, line) in NamedEntries.Read(content, "effects"))
        {
            var effect = effects[name] = line.ToObject<Effect>(reader)!;
            if (effect.Pictures.Length == 0) effect.Pictures = [name];
        }
        return effects;
    }

    static Vector2 Point(JToken t) => new((float)t[0]!, (float)t[1]!);

    sealed class Value<T>(Func<JToken, T> read) : JsonConverter<T>
    {
        public override T ReadJson(JsonReader from, Type type, T? existing, bool hasExisting, JsonSerializer serializer) =>
            read(JToken.Load(from));
        public override void WriteJson(JsonWriter to, T? value, JsonSerializer serializer) => throw new NotSupportedException();
    }
}
