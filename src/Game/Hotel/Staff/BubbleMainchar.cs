using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>What staff think of: a thing that is missing, full hands, no free room.</summary>
public sealed class BubbleMainchar : Component
{
    /// <summary>From here on the top bar would cover what hangs over a head.</summary>
    const float HighHead = 2.5f;

    public Image imgFood = null!;

    /// <summary>Up there the bubble hangs that far from its usual place.</summary>
    public Vector2 offsetInRoom;

    /// <summary>Turned so that the tail points at the head.</summary>
    public Node frame = null!;
    Tween? pop, hiding;

    public void ShowBubbleFood(FoodInfor? food)
    {
        Show(food == null ? null : ResourceManager.Instance.PictureOf(food));
        if (food is { touchId: not -1 }) TouchHelper.Instance?.ShowTouchId(food.touchId);
    }

    public void ShowBubbleFoodByImage(string imgName) => Show(ResourceManager.Instance.GetSpriteGameplay(imgName));
    public void ShowBubbleHand() => Show(ResourceManager.Instance.GetSpriteCommon("icon-hand-full"));
    public void ShowBubbleMachine() => Show(ResourceManager.Instance.GetSpriteCommon("icon-machine"));

    /// <summary>Hides by itself after so many seconds, unless something else is shown by then.</summary>
    public void ShowBubbleDontHaveRoom(float seconds)
    {
        AudioManager.Instance.PlayAudio(AudioConstant.No_Room);
        Show(ResourceManager.Instance.GetSpriteCommon("room-full"));
        hiding = Node.After(seconds, Hide);
    }

    void Show(string? picture)
    {
        pop?.Kill();
        hiding?.Kill();
        Node.Scale = Vector2.Zero;
        bool beside = Node.Parent!.WorldPosition.Y > HighHead;
        Node.Position = beside ? offsetInRoom : Vector2.Zero;
        frame.Rotation = beside ? -90 : 0;
        Node.Active = true;
        pop = Node.ScaleTo(1, .3f).Eased(Ease.InOutBack);
        if (picture != null) imgFood.Picture = picture;
    }

    public void Hide() => Node.Active = false;
}
