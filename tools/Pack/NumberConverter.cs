using System.Globalization;
using Newtonsoft.Json;

namespace Lobbyhop.Pack;

/// <summary>Refuses a number in quotes: "4,99" would be read as 499.</summary>
sealed class NumberConverter : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type type) => type == typeof(float) || type == typeof(double) || type == typeof(decimal);

    public override object ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer)
    {
        if (reader.Value is not string text) return Convert.ChangeType(reader.Value!, type, CultureInfo.InvariantCulture);
        var at = (IJsonLineInfo)reader;
        throw new JsonSerializationException($"\"{text}\" is a text, not a number.", reader.Path, at.LineNumber, at.LinePosition, null);
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
}
