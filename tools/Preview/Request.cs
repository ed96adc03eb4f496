/*
 * Splits the arguments once, in the constructor, into options, plain words and parameters. The
 * size is parsed there too, so a bad one fails before anything is drawn; the other options are
 * looked up when their property is read, which also supplies the default.
 */
using Lobbyhop.Bot;

namespace Lobbyhop.Preview;

/// <summary>What was asked for on the command line: words, options like "--at 2", and parameters like "title=Shop".</summary>
sealed class Request
{
    readonly CommandLine line;
    readonly List<string> words;

    public Request(string[] arguments)
    {
        // The whole game takes other options than the single drawings, and "game" must be the very
        // first argument to get them.
        line = arguments is ["game", ..]
            ? new(arguments, "at", "language", "size", "hotel", "tap", "won", "date", "open", "coins", "gems", "seed", "data")
            : new(arguments, "at", "language", "size", "hotel", "tap", "level");
        words = line.Words.FindAll(static w => !w.Contains('='));
        // Only the first "=" splits, so "title=a=b" gives "title" the value "a=b". The same name
        // with two different values makes ToDictionary throw an ArgumentException.
        Parameters = line.Words.Except(words).Select(static w => w.Split('=', 2)).ToDictionary(static p => p[0], static p => p[1]);
        if ((line.Text("size") ?? "1280x720").Split('x') is not [var width, var height])
            throw new ArgumentException("A size is like 1280x720.");
        Width = int.Parse(width);
        Height = int.Parse(height);
    }

    public Dictionary<string, string> Parameters { get; }
    public int Width { get; }
    public int Height { get; }
    public float Seconds => line.Value<float>("at") ?? .5f;
    public int? Level => line.Value<int>("level");
    public int Hotel => line.Value<int>("hotel") ?? 1;
    public string Language => line.Text("language") ?? "en";
    public string? Open => line.Text("open");

    /// <summary>In the whole game, names; otherwise a place on the picture, from its upper left corner.</summary>
    public string[] Tap => line.Text("tap")?.Split(',') ?? [];

    public Start Start => new()
    {
        Hotel = Hotel,
        Won = line.Value<int>("won") ?? 1,
        Coins = line.Value<int>("coins"),
        Gems = line.Value<int>("gems"),
        Date = line.Value<DateTime>("date") ?? Clock.FirstDay,
        Language = Language,
        Seed = line.Value<int>("seed") ?? 1,
        DataFolder = line.Text("data"),
    };

    /// <summary>
    /// Counts neither options nor parameters, so "title=Shop" may stand anywhere without shifting
    /// the file name.
    /// </summary>
    public string Word(int index) => index < words.Count ? words[index] : throw new ArgumentException("Something is missing.");
}
