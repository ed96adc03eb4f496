using System.Globalization;
using Lobbyhop.Host;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.LocalServices;

/// <summary>No advertiser pays for this machine, so the house shows a little film of its own.</summary>
public sealed class LocalAds : IAds
{
    const int Seconds = 6;

    Node? film;

    public bool HasVideo => film is not { Alive: true };

    /// <summary>It ends by itself. Whoever closes it earlier has not seen it to the end.</summary>
    public void ShowVideo(Action<bool> finished)
    {
        film = Stage.Current.Layouts.Make("Lasting/HouseFilm", Stage.Current.Lasting);
        film.Find("btnClose")!.Get<Button>()!.AddListener(() => End(false));
        var left = film.Find("txtLeft")!.Get<Label>()!;
        film.Count(Seconds, 0, Seconds, v => left.Text = MathF.Ceiling(v).ToString(CultureInfo.InvariantCulture)).Eased(Ease.Linear).Then(() => End(true));

        void End(bool toTheEnd)
        {
            if (!film.Alive) return;
            film.Destroy();
            finished(toTheEnd);
        }
    }
}
