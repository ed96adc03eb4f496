using Lobbyhop.Host.Drawing;

/// <summary>The bar that runs down, and the waits of a level that pause with it.</summary>
public sealed class MiniGameClock : Component
{
    const float OrangeFrom = .5f, RedFrom = .3f;

    public Image imgTime = null!;

    readonly List<Tween> running = [];

    /// <summary>Also holds what is started meanwhile.</summary>
    public bool Paused
    {
        get;
        set
        {
            field = value;
            running.ForEach(Obey);
        }
    }

    public float Fill
    {
        get => imgTime.Fill;
        set
        {
            imgTime.Fill = value;
            imgTime.Picture = value switch
            {
                <= RedFrom => "minigame/clock_red",
                <= OrangeFrom => "minigame/clock_orange",
                _ => "minigame/clock_green",
            };
        }
    }

    /// <param name="from">The part of a full bar that these seconds stand for.</param>
    public void CountDown(float seconds, Action onOver, float from = 1)
    {
        Fill = from;
        Keep(Node.Count(from, 0f, seconds, fill => Fill = fill).Eased(Ease.Linear).Then(onOver));
    }

    public void After(float seconds, Action action) => Keep(Node.After(seconds, action));

    /// <summary>Cancels the countdown and all waits. The bar stays where it is.</summary>
    public void Stop()
    {
        running.ForEach(static tween => tween.Kill());
        running.Clear();
    }

    void Keep(Tween tween)
    {
        running.Add(tween);
        Obey(tween);
    }

    void Obey(Tween tween)
    {
        if (Paused) tween.Pause();
        else tween.Resume();
    }
}
