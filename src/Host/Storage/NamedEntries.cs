using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Host.Storage;

/// <summary>A folder of JSON files, one for each feature, that share one set of names.</summary>
static class NamedEntries
{
    /// <summary>Letter case of names never matters. Throws if two files use one name.</summary>
    public static Dictionary<string, T> Read<T>(Content content, string folder, Func<JObject, T> read)
    {
        var entries = new Dictionary<string, T>(StringComparer.OrdinalIgnoreCase);
        var problems = new List<ContentProblem>();
        foreach (string path in content.List(folder).Where(path => path.EndsWith(".json", StringComparison.OrdinalIgnoreCase)))
        {
            int line = 1;
            try
            {
                foreach (var entry in JObject.Parse(content.ReadText(path)!).Properties())
                {
                    line = ((IJsonLineInfo)entry).LineNumber;
                    if (!entries.TryAdd(entry.Name, read((JObject)entry.Value)))
                        throw new InvalidDataException($"'{entry.Name}' is in another file too.");
                }
            }
            catch (Exception e) { problems.Add(ContentProblem.In(path, e, line)); }
        }
        return problems.Count == 0 ? entries : throw new ContentException(problems);
    }
}
