using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

static class Json
{
    /// <summary>Strings that look like dates stay strings.</summary>
    public static JObject Read(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        return JObject.Load(reader);
    }

    /// <summary>For the members of a reply that hold a document as text.</summary>
    public static string Text(object value) => JsonConvert.SerializeObject(value);
}
