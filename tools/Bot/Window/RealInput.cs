using System.Diagnostics;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Bot;

/// <summary>The real mouse and keyboard of an X11 screen, moved by xdotool, for a game in a window without bars.</summary>
sealed class RealInput(WholeGame game, string title)
{
    static readonly string[] pause = ["sleep", "0.2"];

    (string Id, float Scale)? window;

    public void Click(string name)
    {
        Vector2? place = null;
        game.WaitUntil(() => (place = game.PlaceToTap(name)) != null, what: $"a chance to click {name}");
        Drag(place!.Value);
        game.Run(.5f);
    }

    /// <summary>
    /// Presses at the first point of the view and releases at the last. Each event is waited for, however slow the machine is.
    /// </summary>
    public void Drag(params Vector2[] points)
    {
        var pointers = game.Stage.Pointers;
        MoveTo(points[0]);
        Run("mousedown", "1");
        game.WaitForThreads(() => pointers.Held != null);
        foreach (var point in points.Skip(1)) MoveTo(point);
        Run("mouseup", "1");
        game.WaitForThreads(() => pointers.Held == null);
    }

    /// <summary>Makes all strokes during one long frame of the game, each from its first point to its last.</summary>
    public void DragInOneFrame(IEnumerable<Vector2[]> strokes)
    {
        string[] Stroke(Vector2[] points) =>
            [.. Move(points[0]), "mousedown", "1", .. pause, .. points.Skip(1).SelectMany(Move), "mouseup", "1", .. pause];
        using var tool = Process.Start("xdotool", [.. strokes.SelectMany(Stroke)]);
        tool.WaitForExit();
        game.Run(.5f);
    }

    /// <summary>Types a line into the field that has the focus and presses Enter.</summary>
    public void TypeLine(string text)
    {
        var field = game.Stage.Keyboard.Focus as TextField ?? throw game.Failure("No field has the focus");
        Run("type", text);
        game.WaitForThreads(() => field.Text == text);
        Run("key", "Return");
    }

    void MoveTo(Vector2 view)
    {
        Run(Move(view));
        game.WaitForThreads(() => Vector2.Distance(game.Stage.Pointers.At, view) < 3);
    }

    string[] Move(Vector2 view)
    {
        var (id, scale) = window ??= FindWindow();
        var pixel = new Vector2(view.X + View.Width / 2, View.Height / 2 - view.Y) * scale;
        return ["mousemove", "--window", id, $"{pixel.X:0}", $"{pixel.Y:0}"];
    }

    (string Id, float Scale) FindWindow()
    {
        var geometry = Run("search", "--sync", "--onlyvisible", "--name", $"^{title}$", "getwindowgeometry", "--shell")
            .Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(static line => line.Split('=')).ToDictionary(static p => p[0], static p => p[1]);
        return (geometry["WINDOW"], int.Parse(geometry["WIDTH"]) / View.Width);
    }

    string Run(params string[] arguments)
    {
        using var tool = Process.Start(new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true })!;
        game.WaitForThreads(() => tool.HasExited);
        return tool.ExitCode == 0 ? tool.StandardOutput.ReadToEnd() : throw game.Failure($"xdotool {arguments[0]} has failed");
    }
}
