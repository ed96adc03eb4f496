using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>Moves a thing that is a jointed figure instead of pictures.</summary>
public sealed class SkeletonAnimController : Component
{
    public ResourceFile? resourceFile;

    Person Figure => (resourceFile ??= Get<ResourceFile>()!).skeAnimation!;

    protected override void OnEnable()
    {
        this.Listen(GamePlayManager.onGamePause, Pause);
        this.Listen(GamePlayManager.onUnPause, UnPause);
        UnPause();
    }

    /// <summary>One run lasts as long as the work.</summary>
    public void PlayAnim(string anim, float timePlay)
    {
        Figure.Play(anim);
        Figure.TimeScale = Figure.LengthOf(anim) / timePlay;
    }

    public void SetAnim(string anim) => Figure.Play(anim);
    public void Pause() => Figure.Paused = true;
    public void UnPause() => Figure.Paused = false;
    public string GetCurrentAnim() => Figure.Animation;
}
