using Newtonsoft.Json.Linq;

namespace Lobbyhop.Host.Storage;

/// <summary>A folder of JSON files, one for each feature, that share one set of names.</summary>
static class NamedEntries
{
    /// <summary>Letter case of names never matters. Throws if two files use one name.</summary>
    public static Dictionary<string, JObject> Read(Content content, string folder)
    {
        var entries = new Dictionary<string, JObject>(StringComparer.OrdinalIgnoreCase);
        foreach (string path in content.List(folder).Where(path => path.EndsWith(".json", StringComparison.OrdinalIgnoreCase)))
            foreach (var (name, entry) in JObject.Parse(content.ReadText(path)!))
                if (!entries.TryAdd(name, (JObject)entry!)) throw new InvalidDataException($"'{name}' of {path} is in another file too.");
        return entries;
    }
}
