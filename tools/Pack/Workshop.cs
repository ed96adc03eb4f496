using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Lobbyhop.Host;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Layouts;
using Lobbyhop.Pack.Checks;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Lobbyhop.Pack;

/// <summary>What steps and checks work with.</summary>
public sealed class Workshop : IDisposable
{
    readonly string cacheFolder;
    readonly Lazy<Dictionary<string, Dictionary<string, TextCheck.Text>>?> texts;
    readonly Lazy<List<LayoutReport>> layouts;
    readonly Lazy<HashSet<string>> animations;

    public Workshop(string contentFolder, string cacheFolder)
    {
        this.cacheFolder = cacheFolder;
        Stage = new(new StageOptions { Content = [contentFolder] });
        Versions = new(contentFolder);
        texts = new(() => TextCheck.ReadAll(Content, out var problems) is var all && problems.Count == 0 ? all : null);
        layouts = new(() => Content.List("layouts").Where(path => path.EndsWith(".xml", StringComparison.OrdinalIgnoreCase))
            .Select(Stage.Layouts.CheckFile).ToList());
        animations = new(() => Content.List("").Where(path => path.EndsWith("/rig.json"))
            .SelectMany(path => Read<RigFile>(path).Animations.Values).SelectMany(group => group.Keys).ToHashSet());
    }

    /// <summary>A member that the type lacks is a fault, and so is a missing one that a record declares as never null.</summary>
    internal static JsonSerializer Strict { get; } = JsonSerializer.Create(new()
    {
        DateParseHandling = DateParseHandling.None,
        MissingMemberHandling = MissingMemberHandling.Error,
        NullValueHandling = NullValueHandling.Ignore,
        CheckAdditionalContent = true,
        ContractResolver = new WholeRecords(),
        Converters = { new NumberConverter() },
    });

    /// <summary>A headless game that reads the sources directly.</summary>
    public Stage Stage { get; }
    public Content Content => Stage.Content;
    public PackageVersions Versions { get; }

    /// <summary>The texts of each language by their terms. Null while a file is broken, which <see cref="TextCheck"/> reports.</summary>
    public Dictionary<string, Dictionary<string, TextCheck.Text>>? Texts => texts.Value;

    /// <summary>What is wrong with each layout, and what it names.</summary>
    public IReadOnlyList<LayoutReport> Layouts => layouts.Value;

    /// <summary>The names of what people and figures can do.</summary>
    public IReadOnlySet<string> Animations => animations.Value;

    /// <summary>Reads a JSON file, in which nothing may be misspelt.</summary>
    public T Read<T>(string path) => ContentException.Name(path, () =>
    {
        string text = Content.ReadText(path) ?? throw new FileNotFoundException("The file is missing.");
        return Strict.Deserialize<T>(new JsonTextReader(new StringReader(text))) ?? throw new InvalidDataException("The file is empty.");
    });

    /// <summary>
    /// The line of a place in a JSON file, such as "stages[2]", or of the first such text or name; in a layout of the first such text.
    /// 1 if there is none.
    /// </summary>
    public int LineOf(string path, string place)
    {
        string text = Content.ReadText(path)!;
        if (path.EndsWith(".xml")) return Math.Max(0, Array.FindIndex(text.Split('\n'), line => line.Contains(place))) + 1;
        var parts = ((JContainer)JToken.Parse(text)).DescendantsAndSelf().ToList();
        IJsonLineInfo? found = parts.Find(part => part.Path == place)
            ?? parts.Find(part => (part is JProperty property ? property.Name : (part as JValue)?.Value as string) == place);
        return Math.Max(1, found?.LineNumber ?? 0);
    }

    /// <summary>Whether any language has it; <see cref="TextCheck"/> reports those that lack it. True while a file is broken.</summary>
    public bool HasText(string term) => Texts?.Values.Any(language => language.ContainsKey(term)) != false;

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

    /// <summary>Without it a record's constructor gets null for what the file lacks.</summary>
    sealed class WholeRecords : DefaultContractResolver
    {
        protected override JsonProperty CreatePropertyFromConstructorParameter(JsonProperty? member, ParameterInfo parameter)
        {
            bool mayBeNull = new NullabilityInfoContext().Create(parameter).WriteState != NullabilityState.NotNull;
            if (!mayBeNull && !parameter.ParameterType.IsValueType) member?.Required = Required.Always;
            return base.CreatePropertyFromConstructorParameter(member, parameter);
        }
    }
}
