using System.Security.Cryptography;
using System.Text;
using Lobbyhop.Host;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Pack;

/// <summary>What steps and checks work with.</summary>
public sealed class Workshop(string contentFolder, string cacheFolder) : IDisposable
{
    /// <summary>A member that the type lacks is a fault.</summary>
    internal static JsonSerializer Strict { get; } = JsonSerializer.Create(new()
    {
        DateParseHandling = DateParseHandling.None,
        MissingMemberHandling = MissingMemberHandling.Error,
        NullValueHandling = NullValueHandling.Ignore,
        CheckAdditionalContent = true,
    });

    /// <summary>A headless game that reads the sources directly.</summary>
    public Stage Stage { get; } = new(new StageOptions { Content = [contentFolder] });
    public Content Content => Stage.Content;
    public PackageVersions Versions { get; } = new(contentFolder);

    /// <summary>Reads a JSON file, in which nothing may be misspelt.</summary>
    public T Read<T>(string path) => ContentException.Name(path, () =>
    {
        string text = Content.ReadText(path) ?? throw new FileNotFoundException("The file is missing.");
        return Strict.Deserialize<T>(new JsonTextReader(new StringReader(text))) ?? throw new InvalidDataException("The file is empty.");
    });

    /// <summary>The line of a place in a JSON file, such as "stages[2]", or of the first such text; 1 if there is none.</summary>
    public int LineOf(string path, string place)
    {
        var file = JToken.Parse(Content.ReadText(path)!);
        var found = file.SelectTokens(place).FirstOrDefault()
            ?? file.SelectTokens("$..*").FirstOrDefault(token => token.Type == JTokenType.String && (string?)token == place);
        return found is IJsonLineInfo info ? info.LineNumber : 1;
    }

    /// <summary>A result that takes long to make and is kept between builds. The key must change with everything it depends on.</summary>
    public byte[] Kept(string key, Func<byte[]> make)
    {
        string file = Path.Combine(cacheFolder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(key)))[..24]);
        if (File.Exists(file)) return File.ReadAllBytes(file);
        var made = make();
        Directory.CreateDirectory(cacheFolder);
        string beside = $"{file}.{Environment.ProcessId}.new";
        File.WriteAllBytes(beside, made);
        File.Move(beside, file, overwrite: true);
        return made;
    }

    public void Dispose() => Stage.Dispose();
}
