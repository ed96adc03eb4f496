/// <summary>Tickets for the mini-games. They are spent and come back like hearts.</summary>
public sealed class TicketMiniGameManager : HeartPool<TicketMiniGameManager>
{
    static TableGlobal Settings => TableManager.Instance.tableGlobal;
    static DataMiniGame Saved => DataManager.Get().minigame;
    protected override DataItemBase Data => Saved;
    protected override int Hearts { get => Saved.Ticket; set => Saved.Ticket = value; }
    protected override int Max => Settings.ticketMiniGameMax;
    protected override int Interval => Settings.ticketMiniGameInterval;
    protected override int UnlimitMax => int.MaxValue;
    protected override void AnnounceUnlimit() { }

    /// <summary>Up to the number that comes back by itself.</summary>
    public static void AddTicket(int num) => AddHeart(num);
    public static void SetFullTicket() => SetFullHeart();
}
