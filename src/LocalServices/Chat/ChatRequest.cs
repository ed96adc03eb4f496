using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>The argument of a chat event: an object, or a string with the JSON of one. Anything else has no members.</summary>
readonly struct ChatRequest(JToken? argument)
{
    readonly JObject? members = (argument is JValue { Value: string json } ? Json.TryRead(json) : argument) as JObject;

    /// <summary>Empty if missing.</summary>
    public string this[string name] => (members?[name] as JValue)?.ToString(CultureInfo.InvariantCulture) ?? "";

    /// <summary>0 if missing or not a number.</summary>
    public int Number(string name) => int.TryParse(this[name], CultureInfo.InvariantCulture, out int number) ? number : 0;
}
