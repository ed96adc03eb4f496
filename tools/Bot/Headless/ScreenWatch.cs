using System.Text.RegularExpressions;
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Bot;

/// <summary>Notes which popups the watched games open, and fails on a missing text or an obstacle to a control.</summary>
public sealed partial class ScreenWatch
{
    /// <summary>Frames between two looks at the screen.</summary>
    const int Interval = 10;

    /// <summary>The layouts of the popups.</summary>
    public HashSet<string> Opened { get; } = [];

    public void Watch(WholeGame game) => game.FramePassed += () => Look(game);

    /// <summary>The short names of all popups that are not among these layouts.</summary>
    public static IEnumerable<string> Unopened(IEnumerable<string> opened) => UIConstants.All
        .Except([UIConstants.UIMap, UIConstants.UITopBar]).Select(UIConstants.LayoutOf)
        .Except(opened, StringComparer.OrdinalIgnoreCase).Select(static layout => Path.GetFileName(layout));

    void Look(WholeGame game)
    {
        if (game.Stage.Clock.FrameCount % Interval != 0) return;
        foreach (var popup in game.Stage.FindAll<UIPopup>()) Opened.Add(UIConstants.LayoutOf(popup.popupName));
        foreach (var label in game.Stage.FindAll<Label>())
            if (Untranslated().IsMatch(label.Text)) throw game.Failure($"The text \"{label.Text}\" of {label.Node.Path} is missing");
        if (Obstacles.Find(game.Stage) is var (obstacle, control))
            throw game.Failure($"{obstacle.Path} swallows clicks on {control.Path}");
    }

    /// <summary>A term such as "Map/level" or "no_video_available", or a parameter that was not filled in.</summary>
    [GeneratedRegex(@"^[A-Z][A-Za-z]+/[a-z_]\w+$|^[a-z]+(_[a-z0-9]+)+$|\{\[\w+\]\}")]
    private static partial Regex Untranslated();
}
