using Lobbyhop.Host.Input;

/// <summary>What is in a chest that cannot be opened yet. A screen keeps one and moves it; a touch hides it.</summary>
public sealed class UIRewardBubble : Component, IPressHandler
{
    Tween? tween;
    Action? onAutoHideCallBack;

    public RewardList rewards = null!;

    public void Init(List<GameRewardItem>? list)
    {
        if (list is not { Count: > 0 })
        {
            Hide();
            return;
        }
        tween?.Kill();
        Node.Active = true;
        rewards.Show([.. list.DistinctBy(static reward => reward.type).OrderBy(static reward => reward.type)]);
    }

    /// <param name="onHideCallBack">Called whenever it hides, until there is another one.</param>
    public void SetAutoHide(float time = 2, Action? onHideCallBack = null)
    {
        tween?.Kill();
        tween = Node.After(time, Hide);
        onAutoHideCallBack = onHideCallBack;
    }

    public void Hide()
    {
        tween?.Kill();
        Node.Active = false;
        onAutoHideCallBack?.Invoke();
    }

    public void SetPos(Vector2 pos) => Node.WorldPosition = pos;

    void IPressHandler.Pressed(Pointer pointer) => Hide();
}
