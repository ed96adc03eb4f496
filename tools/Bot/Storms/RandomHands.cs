using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Bot;

/// <summary>Taps, drags and types at random. It prefers what it has touched least, which leads it into every screen.</summary>
sealed class RandomHands(WholeGame game, Random random, Action<string> note)
{
    static readonly string[] texts = ["Sunny", "Sunny", "QUORTENY", "", "  ", "<b>{0}</b> ' \" \\ %", "日本語 😀", new('W', 300)];

    readonly Dictionary<string, int> touches = [];

    /// <summary>By a thing's name. Each storm has its favourites, and so goes deep where an even mix would stay shallow.</summary>
    readonly Dictionary<string, float> dislikes = [];

    Stage Stage => game.Stage;
    Vector2 Anywhere => new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f) * View.Size;

    public void Act()
    {
        switch (random.Next(40))
        {
            case 0: game.Finger.Tap(Anywhere); break;
            case 1: game.Drag(Anywhere, Anywhere, Anywhere); break;
            case 2 or 3: Stage.Pointers.Wheel(Anywhere / 2, random.Next(-10, 6)); break;
            case < 8: TapSomething(times: 2); break;
            default: TapSomething(times: 1); break;
        }
    }

    public void TapSomething(int times)
    {
        var things = Stage.FindAll<Component>()
            .Where(static c => c is IClickHandler or IPressHandler and not Button { Interactable: false });
        var reachable = game.Finger.PlacesOf(things);
        if (reachable.Count == 0) return;
        var (thing, place) = reachable.MinBy(found => random.NextSingle() * Reluctance(found.Thing.Node));
        touches[thing.Node.Path] = touches.GetValueOrDefault(thing.Node.Path) + 1;
        note($"taps {thing.Node.Path}{(times > 1 ? " twice" : "")}");
        if (thing is FocusActionHandle { isCheckHold: true }) game.Hold(place, 1);
        for (; times > 0; times--)
        {
            game.Finger.Tap(place);
            game.Run(random.NextSingle() * .2f);
        }
        if (thing is TextField) Type();
    }

    /// <summary>A popup is left late, so that its other buttons get their turn.</summary>
    float Reluctance(Node thing)
    {
        dislikes.TryAdd(thing.Name, thing.Name is "btnClose" or "btnOutSide" or "btnBack" ? 6 : MathF.Pow(2, random.Next(-4, 3)));
        return (1 + touches.GetValueOrDefault(thing.Path)) * dislikes[thing.Name];
    }

    void Type()
    {
        Stage.Keyboard.Pressed(Key.A, KeyModifiers.Control);
        Stage.Keyboard.Typed(texts[random.Next(texts.Length)]);
        if (random.Next(2) == 0) Stage.Keyboard.Pressed(Key.Enter, KeyModifiers.None);
    }
}
