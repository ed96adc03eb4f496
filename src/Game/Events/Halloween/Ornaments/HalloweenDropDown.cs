using Lobbyhop.Host.Drawing;

namespace EventHalloween;

/// <summary>
/// The candy balance on the map; the candies of a won level drop into it. It is part of the scene, because the level
/// is put away before the map's screen is made.
/// </summary>
public sealed class HalloweenDropDown : Component
{
    const float DropSeconds = .5f, CountSeconds = .5f;
    static readonly Vector2 drop = new(0, -20);

    public Label txtQuantity = null!, txtAddAmount = null!;
    public Node flyObject = null!;
    public float delayShow = 2.5f;

    Tween? dropping;

    protected override void OnEnable()
    {
        if (!APIManager.NeedsCandy() || !GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.halloweenUnlockDropDown))
        {
            Node.Active = false;
            return;
        }
        this.Listen<CandyChangeEvent>(_ => ShowBalance());
        ShowBalance();
        if (APIManager.BankedCandy > 0) DropIn(APIManager.BankedCandy);
    }

    void ShowBalance()
    {
        dropping?.Kill();
        flyObject.Active = false;
        txtQuantity.Text = $"{DataHalloween.GetNumCandy()}";
    }

    void DropIn(int amount)
    {
        int balance = DataHalloween.GetNumCandy();
        txtAddAmount.Text = $"+{amount}";
        txtQuantity.Text = $"{balance - amount}";
        dropping = Node.Sequence().Wait(delayShow)
            .Call(() => flyObject.Active = true)
            .Append(flyObject.MoveAtTo(flyObject.At + drop, DropSeconds).Eased(Ease.OutBack))
            .Call(() => flyObject.Active = false)
            .Append(UIUtils.OnPlayCountAnimation(balance - amount, balance, CountSeconds, txtQuantity));
    }
}
