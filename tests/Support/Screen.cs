/*
 * Shows one layout, given as text, on a canvas of the view's size and drives it with a pointer.
 * The layout is written to a temporary folder that stands before the game's content, so that it
 * can be made by the name Test. Down, Move and Up each pass a frame, so the stage sees every step
 * of a gesture separately.
 */
using Lobbyhop.Host.Input;

namespace Lobbyhop.Tests;

/// <summary>A stage with one layout on the interface canvas, and a finger.</summary>
public sealed class Screen : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("screen").FullName;

    public Screen(string layout)
    {
        Directory.CreateDirectory(Path.Combine(folder, "layouts"));
        File.WriteAllText(Path.Combine(folder, "layouts", "Test.xml"), layout);
        Stage = new Stage(new StageOptions { Content = [folder, GameContent.Folder] });
        Canvas = new Node("canvas") { SizeDelta = new(View.Width, View.Height), Scale = new(View.CanvasScale), Layer = Layer.UILayer };
        Root = Stage.Layouts.Make("Test", Canvas);
        Canvas.Parent = Stage.Root;
        Frames(2);
    }

    public Stage Stage { get; }
    public Node Canvas { get; }
    public Node Root { get; }
    Pointers Pointers => Stage.Pointers;

    public T Get<T>(string name) where T : class => Find(name).Get<T>()!;
    /// <summary>
    /// The root is compared first, so that a test can also ask for the layout's outermost node by
    /// name.
    /// </summary>
    public Node Find(string name) => Root.Name == name ? Root : Root.Find(name)!;

    public void Frames(int count = 1)
    {
        for (int i = 0; i < count; i++) Stage.Frame(1 / 60.0);
    }

    /// <summary>Where the middle of a thing is seen.</summary>
    public Vector2 At(string name) => Stage.PlaceOf(Find(name));

    public void Down(Vector2 at) { Pointers.Down(at); Frames(); }
    public void Move(Vector2 at) { Pointers.Move(at); Frames(); }
    public void Up(Vector2 at) { Pointers.Up(at); Frames(); }

    public void Click(Vector2 at)
    {
        Down(at);
        Up(at);
    }

    public void Click(string name) => Click(At(name));

    /// <summary>Pulls over several frames, rests, and lets go.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        Down(from);
        // Ten equal steps: from x 0 to 100 the pointer stops at 10, 20 and so on to 100. It then
        // rests for half a second before the release.
        for (int i = 1; i <= 10; i++) Move(Vector2.Lerp(from, to, i / 10f));
        Frames(30);
        Up(to);
    }

    public void Dispose()
    {
        // The stage goes first, as its content lies in the folder deleted next.
        Stage.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
