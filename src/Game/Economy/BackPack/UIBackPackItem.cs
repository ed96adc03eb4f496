/*
 * Shows the icon and the owned amount of one reward type, and passes a tap on to the backpack
 * given to Init.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>One kind of item in the backpack.</summary>
public sealed class UIBackPackItem : Component
{
    public Image imgIcon = null!;
    public Label txtQuantity = null!;
    public Node bgChoose = null!;

    public RewardType rewardType { get; private set; }
    public int Owned => CurrencyManager.GetGameRewardQuantity(rewardType, -1);

    public void Init(RewardType type, UIBackPack controller)
    {
        rewardType = type;
        imgIcon.Sprite = UIBackPack.IconOf(type);
        Get<Button>()!.AddListener(() => controller.OnClickButton(this));
        // Owned is read afresh on every call but the label keeps its text, so each boost change
        // has to rewrite it.
        this.Listen<BoostChangeEvent>(_ => ShowQuantity());
        ShowQuantity();
    }

    void ShowQuantity() => txtQuantity.Text = $"x{Owned}";
}
