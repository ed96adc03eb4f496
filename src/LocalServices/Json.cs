using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

static class Json
{
    /// <summary>Texts that look like dates stay as they are.</summary>
    public static JObject Read(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        return JObject.Load(reader);
    }
}
