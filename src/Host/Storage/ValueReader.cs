using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Host.Storage;

/// <summary>Reads a type that the files of the content write in a form of their own.</summary>
sealed class ValueReader<T>(Func<JToken, T> read) : JsonConverter<T>
{
    public override T ReadJson(JsonReader from, Type type, T? existing, bool hasExisting, JsonSerializer serializer) =>
        read(JToken.Load(from));
    public override void WriteJson(JsonWriter to, T? value, JsonSerializer serializer) => throw new NotSupportedException();
}
