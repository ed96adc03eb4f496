/*
 * Checks three kinds of singletons: one that outlives scenes, one that belongs to a scene, and a
 * plain object that lasts until it is released or another Stage is made. Open puts the given nodes
 * into a new scene and plays it in. Keeper and Guest log their register and unregister calls, so
 * the tests can compare their order as well as the instance.
 */
namespace Lobbyhop.Tests;

public sealed class SingletonTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    void Open(string scene, params Node[] objects)
    {
        // The nodes were made beforehand and are only hung under the scene's root here, so a test
        // can keep a reference and compare it with Instance.
        stage.Scenes.Register(scene, () =>
        {
            var root = new Node(scene);
            foreach (var node in objects) node.Parent = root;
            return root;
        });
        stage.Scenes.Load(scene);
        // Two frames pass before the caller looks, so its asserts see the state after the change
        // of scene.
        stage.Frame(.02);
        stage.Frame(.02);
    }

    static Node With<T>(string name = "") where T : Component, new()
    {
        var node = new Node(name);
        node.Add<T>();
        return node;
    }

    [Fact]
    public void A_persistent_one_is_found_or_made_and_survives_every_scene()
    {
        var placed = With<Keeper>("placed");
        Open("one", placed, With<Keeper>("copy"), With<Guest>());
        Assert.Same(placed, Keeper.Instance.Node);
        // The copy is not registered, and its node is gone from the scene.
        Assert.Equal(["placed"], Keeper.Made);
        Assert.Null(stage.Root.Find("copy"));

        // "placed" was hung under the root of scene one, yet it stays the instance when that scene
        // is replaced.
        Open("two");
        Assert.Same(placed, Keeper.Instance.Node);

        placed.Destroy();
        // Asking for the instance after its node was destroyed makes a new node, named after the
        // class.
        Assert.Equal("Keeper", Keeper.Instance.Node.Name);
        Assert.Equal(["placed", "Keeper"], Keeper.Made);
    }

    [Fact]
    public void One_of_a_scene_comes_and_goes_with_it()
    {
        Assert.Null(Guest.Instance);
        var first = With<Guest>("first");
        Open("one", first, With<Guest>("second"));
        Assert.Same(first, Guest.Instance?.Node);

        var next = With<Guest>("next");
        Open("one", next);
        Assert.Same(next, Guest.Instance?.Node);
        // "second" leaves no trace because the first one holds the place. The old guest goes out
        // before the next comes in.
        Assert.Equal(["in first", "out first", "in next"], Guest.Steps);

        next.Destroy();
        Assert.Null(Guest.Instance);
    }

    [Fact]
    public void A_plain_one_stays_until_it_is_released_or_the_game_is_another()
    {
        var released = Plain.Instance;
        Plain.Release();
        var first = Plain.Instance;
        Assert.NotSame(released, first);
        Assert.Same(first, Plain.Instance);
        // Making a second stage is enough to get another instance, with no Release.
        using var other = new Stage();
        Assert.NotSame(first, Plain.Instance);
    }

    sealed class Keeper : SingletonPersistent<Keeper>
    {
        /// <summary>
        /// Kept for each stage, so names logged in one test do not show up in another.
        /// </summary>
        static readonly PerStage<List<string>> made = new(() => []);
        public static List<string> Made => made.Value;
        protected override void OnRegister() => Made.Add(Node.Name);
    }

    sealed class Guest : SingletonOnce<Guest>
    {
        static readonly PerStage<List<string>> steps = new(() => []);
        public static List<string> Steps => steps.Value;
        protected override void OnRegister() => Steps.Add($"in {Node.Name}");
        protected override void OnUnregister() => Steps.Add($"out {Node.Name}");
    }

    sealed class Plain : Singleton<Plain>;
}
