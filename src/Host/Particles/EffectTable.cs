/*
 * Reads all effects at the first question about any of them and keeps them by name for Particles.
 * Names, Has and Find share one lazy table, so making an EffectTable reads nothing yet.
 */
using System.Numerics;
using Lobbyhop.Host.Storage;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Host.Drawing;

/// <summary>The effects in the files of effects/ by name.</summary>
sealed class EffectTable(Content content)
{
    /// <summary>
    /// A property that Effect does not have is an error, not ignored. A range may be a single
    /// number: 5 becomes 5 to 5, [2, 5] becomes 2 to 5.
    /// </summary>
    static readonly JsonSerializer reader = JsonSerializer.Create(new()
    {
        MissingMemberHandling = MissingMemberHandling.Error,
        Converters =
        {
            new ValueReader<Effect.Range>(t => t is JArray ? new((float)t[0]!, (float)t[1]!) : new((float)t, (float)t)),
            new ValueReader<Effect.Curve>(t => new(t.Select(Point).ToArray())),
            new ValueReader<Vector2>(Point),
            new ValueReader<Color>(t => Color.Parse((string)t!)),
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
        // An entry without pictures gets its own name as its only one, so that Particles can take
        // a piece's index modulo their number.
        var effects = NamedEntries.Read(content, "effects", static entry => entry.ToObject<Effect>(reader)!);
        foreach (var (name, effect) in effects)
            if (effect.Pictures.Length == 0) effect.Pictures = [name];
        return effects;
    }

    static Vector2 Point(JToken t) => new((float)t[0]!, (float)t[1]!);
}
