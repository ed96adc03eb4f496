using Lobbyhop.Host.Input;

/// <summary>What is in a chest that cannot be opened yet. A touch takes it away.</summary>
public sealed class UIRewardBubble : UIBubble, IPressHandler
{
    /// <summary>One for each kind that may be in it, as the layout has them.</summary>
    public List<RewardItem> listRewardItem = [];

    public void Init(List<GameRewardItem>? list)
    {
        if (list is not { Count: > 0 })
        {
            Hide();
            return;
        }
        Appear();
        foreach (var item in listRewardItem) item.ShowIfIn(list);
    }

    void IPressHandler.Pressed(Pointer pointer) => Hide();
}
