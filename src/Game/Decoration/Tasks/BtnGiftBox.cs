using Lobbyhop.Host.Interface;

namespace Decorate;

/// <summary>A gift on the task list's bar. Until it is reached, a tap shows what is in it.</summary>
public sealed class BtnGiftBox : Component
{
    public Node iconDone = null!;

    public ItemGiftData currentData { get; private set; } = null!;

    protected override void OnCreate() => Get<Button>()!.AddListener(() =>
    {
        if (!iconDone.Active) Node.GetAbove<EventRewardBubble>()!.Toggle(Node.WorldPosition, currentData.rewards);
    });

    public void SetData(ItemGiftData gift)
    {
        currentData = gift;
        iconDone.Active = GiftBar.IsReached(gift);
    }
}
