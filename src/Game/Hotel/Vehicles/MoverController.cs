namespace GamePlay;

/// <summary>The hotel's vehicles: those that fetch guests and those that bring some.</summary>
public sealed class MoverController : SingletonOnce<MoverController>
{
    readonly Queue<MoverItemData> calls = [];

    // The way of those that fetch guests.
    public Node startPos = null!, midlePos = null!, endPos = null!;
    public List<MoverItem> listMover = [];
    public List<MoverItemUsingStartUp> listMoverStartUp = [];

    protected override void OnEnable() => ResetMover();

    public void ResetMover()
    {
        calls.Clear();
        foreach (var mover in listMover) mover.Node.Active = false;
        foreach (var mover in listMoverStartUp) mover.Node.Active = false;
    }

    /// <summary>Somebody wants to be fetched. When all are on the road, the next one that is free comes.</summary>
    public void CreatMover(CustomerController owner, int orderInLayer)
    {
        calls.Enqueue(new(owner, startPos, midlePos, endPos, orderInLayer));
        OnMoverFree();
    }

    internal void OnMoverFree()
    {
        if (calls.Count > 0 && listMover.Find(static m => !m.isRunning) is { } free) free.Run(calls.Dequeue());
    }

    /// <summary>Brings a guest who is just arriving; none when all are in use.</summary>
    public MoverItemUsingStartUp? CreatMoverWhenStartUp()
    {
        var free = listMoverStartUp.Find(static m => !m.isRunning);
        free?.StartMove();
        return free;
    }
}
