using Lobbyhop.Host;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.LocalServices;

/// <summary>A full-screen ad. The game stands still until it ends by itself or the player closes it.</summary>
static class AdWindow
{
    /// <param name="closed">True if it ran to its end.</param>
    public static void Open(int seconds, bool rewarded, Action<bool> closed)
    {
        var stage = Stage.Current;
        var window = stage.Layouts.Make("Lasting/HouseFilm", stage.Lasting);
        stage.Interlude = window;
        window.Find("rewardNote")!.Active = rewarded;
        window.Find("btnSkipAd")!.Get<Button>()!.AddListener(() => Close(false));
        var timeLeft = window.Find("txtLeft")!.Get<Label>()!;
        window.Count(seconds, 0, seconds, left => timeLeft.Text = $"{MathF.Ceiling(left)}").Eased(Ease.Linear).Then(() => Close(true));

        void Close(bool watched)
        {
            if (!window.Alive) return;
            window.Destroy();
            closed(watched);
        }
    }
}
