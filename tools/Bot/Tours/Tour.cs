using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Lobbyhop.Bot;

/// <summary>
/// Plays a feature from the map and back by taps, on the whole game, and checks what the player owns afterwards. The class
/// FreeRewardsTour is the tour "free-rewards"; the bot and the tests find it by themselves.
/// </summary>
public abstract partial class Tour
{
    readonly ScreenWatch watch = new();
    WholeGame? game;
    string language = "en";
    string? pictures;
    Action<WholeGame>? begun;
    int pictureCount;

    public static IReadOnlyDictionary<string, Type> All { get; } = new SortedDictionary<string, Type>(
        typeof(Tour).Assembly.GetTypes().Where(static t => t.IsSubclassOf(typeof(Tour)) && !t.IsAbstract).ToDictionary(NameOf));

    protected WholeGame Game => game ?? throw new InvalidOperationException("A tour starts with Begin.");
    protected Stage Stage => Game.Stage;

    /// <summary>Throws on a failed check, a logged error or a missing text.</summary>
    /// <param name="pictures">A folder, or null for no pictures.</param>
    /// <param name="begun">Gets each game of the tour before its first frame.</param>
    /// <returns>The layouts of the popups that were opened.</returns>
    public static IReadOnlySet<string> Run(string name, string language = "en", string? pictures = null, Action<WholeGame>? begun = null)
    {
        var tour = (Tour)Activator.CreateInstance(All[name])!;
        tour.language = language;
        tour.pictures = pictures;
        tour.begun = begun;
        try
        {
            tour.Play();
        }
        catch when (tour.game != null)
        {
            tour.Picture("failed");
            throw;
        }
        finally
        {
            tour.game?.Dispose();
        }
        LoggedErrors.ThrowIfAny();
        return tour.watch.Opened;
    }

    protected abstract void Play();

    /// <summary>Starts a game, in place of the tour's previous one.</summary>
    /// <param name="clearMap">False: the boot has only begun, and the tour meets what the map shows by itself.</param>
    protected void Begin(Start start, bool clearMap = true)
    {
        game?.Dispose();
        game = null;
        game = new WholeGame(start with { Language = language });
        begun?.Invoke(game);
        watch.Watch(game);
        if (clearMap) game.ClearMap();
    }

    protected void Tap(params string[] names)
    {
        foreach (string name in names) Game.Tap(name);
    }

    protected void Check(bool holds, [CallerArgumentExpression(nameof(holds))] string what = "", [CallerLineNumber] int line = 0)
    {
        if (!holds) throw Game.Failure($"Line {line}: not true: {what}");
    }

    protected void Expect<T>(T expected, T actual, [CallerArgumentExpression(nameof(actual))] string what = "",
        [CallerLineNumber] int line = 0)
    {
        if (!EqualityComparer<T>.Default.Equals(expected, actual)) throw Game.Failure($"Line {line}: {what} is {actual}, not {expected}");
    }

    /// <summary>Saves what is on the screen, when pictures were asked for.</summary>
    protected void Picture(string name)
    {
        if (pictures == null) return;
        Game.Picture(Path.Combine(pictures, $"{NameOf(GetType())}_{language}_{++pictureCount:00}_{name}.png"));
    }

    static string NameOf(Type tour) => WordStart().Replace(tour.Name[..^nameof(Tour).Length], "-$0").ToLowerInvariant();

    [GeneratedRegex("(?<!^)[A-Z]")]
    private static partial Regex WordStart();
}
