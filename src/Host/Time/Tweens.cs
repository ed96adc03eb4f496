/*
 * Moves tweens by the capped frame time and drops the finished ones. Pausing and killing only
 * change a tween's state, so callbacks may do either during a step.
 */
namespace Lobbyhop.Host;

/// <summary>Steps all tweens and delayed calls, in the order they were made.</summary>
public sealed class Tweens
{
    readonly List<Tween> all = [];

    internal T Add<T>(T tween) where T : Tween
    {
        tween.Born = Stage.Current.Clock.FrameCount;
        all.Add(tween);
        return tween;
    }

    internal void Step(Stage stage)
    {
        // Callbacks may add tweens, which the index loop tolerates and the fixed count leaves for
        // a later step.
        for (int i = 0, end = all.Count; i < end; i++)
        {
            var tween = all[i];
            if (tween.Born == stage.Clock.FrameCount || tween.Taken || !stage.Runs(tween.Owner)) continue;
            try
            {
                tween.Step(stage.Clock.Capped);
            }
            catch (Exception e)
            {
                Log.Error(e, tween.Owner);
                // A tween that throws is killed alone; the others still get their step.
                tween.Kill();
            }
        }
        // Paused tweens are still alive and stay. Taken ones go, so the calls by id or owner no
        // longer reach them.
        all.RemoveAll(static t => !t.Alive || t.Taken);
    }

    public void PauseAll(int id) => ForEach(id, static t => t.Pause());
    public void ResumeAll(int id) => ForEach(id, static t => t.Resume());
    public void KillAll(int id) => ForEach(id, static t => t.Kill());

    public void KillAll(Node owner)
    {
        foreach (var tween in all)
            if (tween.Owner == owner) tween.Kill();
    }

    void ForEach(int id, Action<Tween> action)
    {
        foreach (var tween in all)
            if (tween.Id == id) action(tween);
    }
}
