namespace Lobbyhop.Host;

/// <summary>
/// Scenes by name. A load prepares in the background, waits at 0.9 until activation is allowed and swaps in a later
/// frame: old objects gone, new ones made and enabled, <see cref="Loaded"/>, the load's done action, first steps.
/// </summary>
public sealed class Scenes(Stage stage)
{
    readonly Dictionary<string, Func<Node>> makers = new(StringComparer.OrdinalIgnoreCase);
    readonly Queue<SceneLoad> waiting = new();
    SceneLoad? last;

    /// <summary>The scene that is shown; null before the first one.</summary>
    public Node? Current { get; private set; }
    public string Name => Current?.Name ?? "";
    public event Action<string>? Loaded;
    public bool IsLoading => waiting.Count > 0;
    internal bool IsPreparing => waiting.TryPeek(out var load) && load.IsPreparing;

    /// <summary>How a scene is made: usually a layout, in tests anything.</summary>
    public void Register(string name, Func<Node> make) => makers[name] = make;

    /// <summary>Asking again for the scene that was asked for last is one load; another one waits until that is done.</summary>
    public SceneLoad Load(string name, Action? done = null)
    {
        if (last is not { IsDone: false } || !last.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
            waiting.Enqueue(last = new SceneLoad(name, stage));
        last.Done += done;
        return last;
    }

    /// <summary>Moves the node's top-level ancestor out of its scene, so that it survives scene changes.</summary>
    public void Keep(Node node)
    {
        if (node == Current) throw new InvalidOperationException($"{node} is the scene itself and goes with it.");
        while (node.Parent != null && node.Parent != Current) node = node.Parent;
        if (node.Parent != null) node.Parent = stage.Lasting;
    }

    internal void Step()
    {
        if (!waiting.TryPeek(out var load) || !load.IsReady(stage)) return;
        waiting.Dequeue();
        Swap(load);
    }

    void Swap(SceneLoad load)
    {
        var old = Current;
        Current = null;
        old?.Destroy();
        stage.RemoveDead();

        Current = Make(load.Name);
        Current.Parent = stage.Root;
        Current.SiblingIndex = 0;

        Stage.GuardAll(Loaded, load.Name);
        load.Finish();
    }

    Node Make(string name)
    {
        Node scene;
        try
        {
            scene = makers.TryGetValue(name, out var make) ? make() : stage.Layouts.Make("Scenes/" + name);
        }
        catch (Exception e)
        {
            Log.Error(e, $"The scene {name} stays empty");
            scene = new Node(name);
        }
        scene.Name = name;
        return scene;
    }
}
