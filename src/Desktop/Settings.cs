/*
 * Turns the command line into one settings object, which the start-up code then only reads. Read
 * begins with the defaults and takes the arguments from a queue, left to right, so a setting given
 * twice keeps its last value. The setters are private, so nothing outside changes the result.
 */
namespace Lobbyhop.Desktop;

/// <summary>What can be set when the game is started. Players need none of it; tests and bots do.</summary>
sealed record Settings
{
    public const string Help = """
        Lobbyhop [settings]
          --data FOLDER      where the player's data lies
          --content FOLDER   where the game's content lies
          --server ADDRESS   another game server than the one that comes with the game
          --silent           no sound
          --processor        draws without the graphics card
          --keep-playing     runs on when the window loses the focus
          --tester           the game's own server allows the developer panel
          --times            tells what the start costs, step by step
        """;

    /// <summary>
    /// DoNotVerify returns the path even if the system folder does not exist yet. The default
    /// option would give an empty string then, and the data folder would become relative to the
    /// working directory.
    /// </summary>
    static readonly string ownFolder = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Lobbyhop");

    public string DataFolder { get; private set; } = ownFolder;
    /// <summary>
    /// Compares the text of the paths: --data with another spelling of the same folder counts as a
    /// foreign one.
    /// </summary>
    public bool IsOwnDataFolder => DataFolder == ownFolder;
    public IReadOnlyList<string> Content { get; private set; } = Host.Storage.Content.OfProgram;
    /// <summary>
    /// Empty means that the game starts its own server.
    /// </summary>
    public string Server { get; private set; } = "";
    public bool Silent { get; private set; }
    public bool OnProcessor { get; private set; }
    public bool IgnoreFocus { get; private set; }
    public bool Tester { get; private set; }
    public bool Times { get; private set; }

    /// <summary>Null if an argument is not understood, which is printed together with the help.</summary>
    public static Settings? Read(string[] arguments)
    {
        var settings = new Settings();
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out var name))
        {
            switch (name)
            {
                // The guard takes the value out of the queue. If --data comes last there is none,
                // the guard fails and the default case reports it. The next argument is taken
                // whatever it looks like: "--data --silent" sets a folder named "--silent" and
                // leaves the sound on.
                case "--data" when rest.TryDequeue(out var folder): settings.DataFolder = folder; break;
                case "--content" when rest.TryDequeue(out var folder): settings.Content = [folder]; break;
                // Slashes at the end are dropped, so "abc//" becomes "abc".
                case "--server" when rest.TryDequeue(out var address): settings.Server = address.TrimEnd('/'); break;
                case "--silent": settings.Silent = true; break;
                case "--processor": settings.OnProcessor = true; break;
                case "--keep-playing": settings.IgnoreFocus = true; break;
                case "--tester": settings.Tester = true; break;
                case "--times": settings.Times = true; break;
                default:
                    Console.Error.WriteLine($"'{name}' is not understood.\n{Help}");
                    return null;
            }
        }
        return settings;
    }
}
