namespace GamePlay;

/// <summary>Time, guests and goal of the running level.</summary>
public sealed class UiTopbarGameplay : SingletonOnce<UiTopbarGameplay>
{
    public void InitData() { }
    public void ResetTopbar() { }
    public void AddTime(int seconds) { }
}
