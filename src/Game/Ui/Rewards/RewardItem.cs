using Lobbyhop.Host.Drawing;

/// <summary>A reward with its picture and amount.</summary>
public sealed class RewardItem : Component
{
    public Image imgIcon = null!;
    public Label txtNumber = null!;

    /// <summary>The one kind that this place is for, where a screen has a place for each.</summary>
    public RewardType rewardType;
    public GameRewardItem? gameRewardItem { get; private set; }

    public void SetData(GameRewardItem reward)
    {
        (gameRewardItem, rewardType) = (reward, reward.type);
        imgIcon.Sprite = reward.GetIcon();
        SetText(reward);
    }

    public void SetText(GameRewardItem reward) => txtNumber.Text = reward.GetAmountText();

    /// <summary>With an "x" before every amount but a time of unlimited lives.</summary>
    public void SetText2(GameRewardItem reward) =>
        txtNumber.Text = reward.type is RewardType.InfiniteLives or RewardType.HEART_TULIP ? reward.GetAmountText() : $"x{reward.number}";

    /// <summary>Shows the first reward of its kind; hides if there is none.</summary>
    public void ShowIfIn(List<GameRewardItem> rewards)
    {
        var mine = rewards.Find(r => r.type == rewardType);
        Node.Active = mine != null;
        if (mine != null) SetData(mine);
    }
}
