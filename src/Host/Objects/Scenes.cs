namespace Lobbyhop.Host;

/// <summary>
/// Scenes by name. A load prepares in the background, waits at 0.9 until activation is allowed and swaps at the start
/// of a frame: old objects gone, new ones made and enabled, <see cref="Loaded"/>, the load's done action, first steps.
/// </summary>
public sealed class Scenes(Stage stage)
{
    readonly Dictionary<string, Func<Node>> makers = new(StringComparer.OrdinalIgnoreCase);
    readonly Queue<SceneLoad> waiting = new();

    /// <summary>The scene that is shown; null before the first one.</summary>
    public Node? Current { get; private set; }
    public string Name => Current?.Name ?? "";
    public event Action<string>? Loaded;

    /// <summary>How a scene is made: usually a layout, in tests anything.</summary>
    public void Register(string name, Func<Node> make) => makers[name] = make;

    /// <summary>The same scene asked for twice is one load; another one waits until the first is done.</summary>
    public SceneLoad Load(string name, Action? done = null)
    {
        var load = waiting.FirstOrDefault(l => l.Name == name);
        if (load == null) waiting.Enqueue(load = new SceneLoad(name));
        load.Done += done;
        return load;
    }

    /// <summary>
    /// Takes the object out of its scene, with all that hangs around it below the scene itself: it survives every
    /// change of scenes.
    /// </summary>
    public void Keep(Node node)
    {
        while (node.Parent != null && node.Parent != Current) node = node.Parent;
        if (node.Parent != null) node.Parent = stage.Lasting;
    }

    internal void Step()
    {
        if (!waiting.TryPeek(out var load)) return;
        load.Prepare();
        if (!load.Prepared || !load.AllowActivation) return;
        waiting.Dequeue();
        Swap(load);
    }

    void Swap(SceneLoad load)
    {
        var old = Current;
        Current = null;
        old?.Destroy();
        stage.RemoveDead();

        var scene = makers.TryGetValue(load.Name, out var make) ? make() : stage.Layouts.Make("Scenes/" + load.Name);
        scene.Name = load.Name;
        Current = scene;
        scene.Parent = stage.Root;
        scene.SiblingIndex = 0;

        Stage.Guard(this, s => s.Loaded?.Invoke(load.Name));
        load.Finish();
    }
}

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad(string name)
{
    int framesAsked;
    Task? work;

    public string Name { get; } = name;

    /// <summary>While false, progress stops at 0.9 and the old scene stays.</summary>
    public bool AllowActivation { get; set; } = true;
    public float Progress => IsDone ? 1 : Prepared ? .9f : .45f;
    public bool IsDone { get; private set; }
    internal bool Prepared => framesAsked > 1 && work is null or { IsCompleted: true };
    internal Action? Done;

    /// <summary>Never ready in the frame that asked for it; pictures are drawn on other threads meanwhile.</summary>
    internal void Prepare()
    {
        if (framesAsked++ == 0) work = Stage.Current.Layouts.Warm("Scenes/" + Name);
    }

    internal void Finish()
    {
        IsDone = true;
        foreach (var action in Done?.GetInvocationList() ?? []) Stage.Guard((Action)action, static a => a());
    }
}
