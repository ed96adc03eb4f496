using System.Globalization;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>The form fields of a request.</summary>
readonly struct Fields(IFormCollection form)
{
    /// <summary>Empty if missing.</summary>
    public string this[string name] => form[name].ToString();

    /// <summary>A field that holds a JSON object; empty if missing.</summary>
    public JObject Document(string name) => this[name] is { Length: > 0 } text ? Json.Read(text) : [];

    /// <summary>0 if missing or not a number.</summary>
    public int Number(string name) => int.TryParse(this[name], CultureInfo.InvariantCulture, out int number) ? number : 0;
}
