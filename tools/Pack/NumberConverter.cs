/*
 * Lets Json.NET fill float, double and decimal values only from number tokens; anything else ends
 * in an exception with its path and position.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Lobbyhop.Pack;

/// <summary>Refuses a number in quotes: "4,99" would be read as 499.</summary>
sealed class NumberConverter : JsonConverter
{
    /// <summary>
    /// Writing is left to Json.NET, so WriteJson is not called.
    /// </summary>
    public override bool CanWrite => false;

    public override bool CanConvert(Type type) => type == typeof(float) || type == typeof(double) || type == typeof(decimal);

    public override object ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer)
    {
        // A whole number such as 5 is an Integer token and must still become the wanted type. Null
        // is refused below.
        if (reader.TokenType is JsonToken.Integer or JsonToken.Float)
            return Convert.ChangeType(reader.Value!, type, CultureInfo.InvariantCulture);
        string fault = reader.Value is string text ? $"\"{text}\" is a text, not a number." : "This is not a number.";
        var at = (IJsonLineInfo)reader;
        throw new JsonSerializationException(fault, reader.Path, at.LineNumber, at.LinePosition, null);
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
}
