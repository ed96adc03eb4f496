/*
 * Writes a line such as "enable box" for each lifecycle call that its node receives. The list
 * belongs to the caller, so several diaries can share one and show the order of steps across
 * nodes.
 */
namespace Lobbyhop.Tests;

/// <summary>A component that writes down each of its steps.</summary>
sealed class Diary(List<string> lines) : Component
{
    string Name => Node.Name;
    public Action<string>? Then;

    protected internal override void OnCreate() => Write("create");
    protected internal override void OnEnable() => Write("enable");
    protected internal override void OnStart() => Write("start");
    protected internal override void OnFrame(float seconds) => Write("frame");
    protected internal override void OnDisable() => Write("disable");
    protected internal override void OnDestroy() => Write("destroy");
    protected internal override void OnPause(bool paused) => Write(paused ? "pause" : "resume");
    protected internal override void OnFocus(bool focused) => Write(focused ? "focus" : "blur");
    protected internal override void OnQuit() => Write("quit");

    void Write(string step)
    {
        lines.Add($"{step} {Name}");
        // Runs after the line is added, so whatever a test sets off here is written below the step
        // that caused it.
        Then?.Invoke(step);
    }

    public static Diary On(Node node, List<string> lines) => (Diary)node.Add(new Diary(lines));
}
