using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

static class Json
{
    public static JObject Read(string text) => JObject.Load(ReaderOf(text));

    /// <summary>Null if the text is no JSON.</summary>
    public static JToken? TryRead(string text)
    {
        try
        {
            return JToken.Load(ReaderOf(text));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Strings that look like dates stay strings.</summary>
    static JsonTextReader ReaderOf(string text) => new(new StringReader(text)) { DateParseHandling = DateParseHandling.None };

    /// <summary>For the members of a reply that hold a document as text.</summary>
    public static string Text(object value) => JsonConvert.SerializeObject(value);
}
