using System.Globalization;

namespace Lobbyhop.Preview;

/// <summary>What was asked for on the command line: words, options like "--at 2", and parameters like "title=Shop".</summary>
sealed class Request
{
    readonly List<string> words = [];
    readonly Dictionary<string, string> options = [];

    public Request(string[] arguments)
    {
        for (int i = 0; i < arguments.Length; i++)
        {
            string word = arguments[i];
            if (word.StartsWith("--") && i + 1 < arguments.Length) options[word[2..]] = arguments[++i];
            else if (word.IndexOf('=') is > 0 and var equals) Parameters[word[..equals]] = word[(equals + 1)..];
            else words.Add(word);
        }
        var size = Option("size", "1280x720").Split('x');
        (Width, Height) = (int.Parse(size[0]), int.Parse(size[1]));
    }

    public Dictionary<string, string> Parameters { get; } = [];
    public int Width { get; }
    public int Height { get; }
    public float Seconds => float.Parse(Option("at", "0.5"), CultureInfo.InvariantCulture);
    public int? Level => options.TryGetValue("level", out var level) ? int.Parse(level) : null;

    /// <summary>A place on the picture, from its upper left corner.</summary>
    public int[]? Tap => options.TryGetValue("tap", out var place) ? [.. place.Split(',').Select(int.Parse)] : null;
    public int Hotel => int.Parse(Option("hotel", "1"));
    public string Language => Option("language", "en");

    public string Word(int index) => index < words.Count ? words[index] : throw new ArgumentException("Something is missing.");

    string Option(string name, string usual) => options.GetValueOrDefault(name, usual);
}
