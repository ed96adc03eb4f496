using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The hearts of an event: how many there are, and when the next one is back.</summary>
public sealed class EventHeartPanel : Component
{
    public Node iconHeart = null!, iconUnlimit = null!;
    public Label txtHeart = null!, txtHeartTime = null!;
    public Button btnAddHeart = null!;

    string? buyPopup;

    /// <typeparam name="TChange">The event for a change of that pool's hearts.</typeparam>
    /// <param name="buyPopup">Null for a panel without the add button.</param>
    public void Show<TPool, TChange>(string? buyPopup) where TPool : HeartPool<TPool>, new() where TChange : struct
    {
        this.buyPopup = buyPopup;
        if (buyPopup != null) btnAddHeart.AddListener(() => PopupManager.Instance.OpenPopup(buyPopup));
        this.Listen<TChange>(_ => Refresh<TPool>());
        this.InvokeRepeatingSafe(Refresh<TPool>, 1, 1);
        Refresh<TPool>();
    }

    public void Refresh<TPool>() where TPool : HeartPool<TPool>, new()
    {
        bool unlimited = HeartPool<TPool>.IsUnLimit(), full = HeartPool<TPool>.IsFull();
        iconUnlimit.Active = unlimited;
        iconHeart.Active = !unlimited;
        btnAddHeart.Node.Active = buyPopup != null && !unlimited && !full;
        txtHeart.Text = $"{HeartPool<TPool>.GetHeart()}";
        if (unlimited) txtHeartTime.Text = GameUtils.GetTimeStringFormat(HeartPool<TPool>.GetUnlimitTime());
        else if (full) txtHeartTime.SetTextI18n("piggy_bank_full");
        else txtHeartTime.Text = GameUtils.GetTimeString("%mm:%ss", Math.Max(0, HeartPool<TPool>.GetTimeRecoverTimeLeft()));
    }
}
