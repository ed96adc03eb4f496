using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Bot;

// What a player does with mouse and keyboard. Only what lies on top on the screen can be reached.
public sealed partial class WholeGame
{
    /// <summary>Game seconds that a thing may take to appear, and that pass after a tap.</summary>
    const float Appears = 20, AfterTap = .5f;

    public Finger Finger => new(Stage);

    /// <summary>Those that are not closing, from the bottom to the top.</summary>
    public IEnumerable<UIPopup> Popups => Stage.FindAll<UIPopup>().Where(static p => !p.IsClosing).OrderBy(static p => p.Node.Order);

    /// <summary>Waits for an active component of that type, such as a popup, and for its entrance.</summary>
    public T WaitFor<T>(float seconds = 30) where T : Component
    {
        T? found = null;
        WaitUntil(() => (found = Stage.FindAll<T>().LastOrDefault(static c => c is not UIPopup { IsClosing: true })) != null, seconds,
            typeof(T).Name);
        Run(AfterTap);
        return found!;
    }

    /// <summary>Waits until a thing of that name can be tapped, scrolls to it if need be, and taps it.</summary>
    /// <param name="name">"btnClose", or "UIShop/btnClose" for the one somewhere below "UIShop".</param>
    public void Tap(string name) => Tap(() => Tappable(name), name);

    public void Tap(Component thing) => Tap(() => [thing], thing.Node.Path);

    /// <summary>Whether a thing of that name can be tapped now, without scrolling.</summary>
    public bool CanTap(string name) => PlaceToTap(name) != null;

    /// <summary>Where in the view a thing of that name can be tapped now; null if nowhere.</summary>
    public Vector2? PlaceToTap(string name) =>
        Tappable(name).Where(TakesTaps).Select(Finger.Find).FirstOrDefault(static place => place != null);

    void Tap(Func<IEnumerable<Component>> candidates, string name)
    {
        WaitUntil(() => TryTap([.. candidates().Where(TakesTaps)]), Appears, $"a chance to tap {name}");
        Run(AfterTap);
    }

    bool TryTap(List<Component> things)
    {
        if (things.Exists(Finger.Tap)) return true;
        if (things is [var first, ..]) Finger.ScrollTowards(first.Node);
        return false;
    }

    static bool TakesTaps(Component thing) => thing is { IsActive: true } and not Button { Interactable: false };

    IEnumerable<Component> Tappable(string name) =>
        Named(name).SelectMany(static n => n.Components).Where(static c => c is IClickHandler or IPressHandler);

    /// <summary>The shown nodes of that name or path.</summary>
    public IEnumerable<Node> Named(string path) =>
        path.Split('/').Aggregate((IEnumerable<Node>)[Stage.Root],
            static (above, name) => above.SelectMany(Below).Where(n => n.Name == name));

    static IEnumerable<Node> Below(Node node) =>
        node.Children.Where(static c => c is { Active: true, Alive: true }).SelectMany(static c => Below(c).Prepend(c));

    /// <summary>Presses at the first point of the view, moves through the others, a frame each, and lets go.</summary>
    public void Drag(params Vector2[] points)
    {
        Stage.Pointers.Down(points[0]);
        foreach (var point in points)
        {
            Stage.Pointers.Move(point);
            Frame();
        }
        Stage.Pointers.Up(points[^1]);
        Frame();
    }

    /// <summary>Taps a text field and replaces its text.</summary>
    public void Type(string field, string text)
    {
        Tap(field);
        Stage.Keyboard.Pressed(Key.A, KeyModifiers.Control);
        Stage.Keyboard.Typed(text);
        Frame();
    }

    /// <summary>
    /// Opens a popup by its short name, such as "UISetting", without a tap. The map's own way is used where it needs data.
    /// </summary>
    public void Open(string popup)
    {
        string name = UIConstants.All.FirstOrDefault(n => n.EndsWith('/' + popup)) ?? throw Failure($"There is no popup {popup}");
        if (name == UIConstants.UIUpgrade) UIUtils.OpenUpgrade();
        else if (name == UIConstants.UIShop) UIUtils.OpenShop();
        else if (name == UIConstants.UILevelGoal) UIMap.Instance!.OpenLevelGoal(null);
        else if (name == UIConstants.UIRewardHotel)
            PopupManager.Instance.OpenPopup<UIRewardHotel>(name,
                static opened => opened.Init(HotelDataManager.GetMapDataById(GamePlayManager.currentHotel)!));
        else PopupManager.Instance.OpenPopup(name);
        Run(AfterTap);
    }
}
