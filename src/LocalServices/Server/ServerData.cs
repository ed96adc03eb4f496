using Lobbyhop.Host.Storage;
using Newtonsoft.Json;

namespace Lobbyhop.LocalServices;

/// <summary>The server's own content, from content/server/data. Clients cannot fetch it.</summary>
sealed class ServerData(string folder)
{
    public const string FolderName = "data";

    static readonly JsonSerializerSettings strict = new()
    {
        DateParseHandling = DateParseHandling.None,
        MissingMemberHandling = MissingMemberHandling.Error,
    };

    /// <summary>Throws if the file has a member that the type lacks, so that a typo in content is noticed.</summary>
    public T Read<T>(string file) => ContentException.Name(Path.Combine(folder, file), () =>
        JsonConvert.DeserializeObject<T>(ReadText(file), strict) ?? throw new InvalidDataException("The file is empty."));

    public string ReadText(string file) => File.ReadAllText(Path.Combine(folder, file));
}
