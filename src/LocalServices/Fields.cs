using System.Globalization;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>What a request brings.</summary>
readonly struct Fields(IFormCollection form)
{
    /// <summary>Empty where it is missing.</summary>
    public string this[string name] => form[name].ToString();

    /// <summary>A document among them; empty where it is missing.</summary>
    public JObject Document(string name) => this[name] is { Length: > 0 } text ? Json.Read(text) : [];

    /// <summary>0 where it is missing or no number.</summary>
    public int Number(string name) => int.TryParse(this[name], CultureInfo.InvariantCulture, out int number) ? number : 0;
}
