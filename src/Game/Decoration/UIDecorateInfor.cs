namespace Decorate;

/// <summary>Explains the feature in pictures that pop in one by one. It can be closed once all are there.</summary>
public sealed class UIDecorateInfor : UIPopup
{
    public List<EventHT.ItemInfor> listEventInfor = [];
    public float timeDelayShowItemInfor = .25f;

    protected override void OnShowAnimation()
    {
        LockButtons();
        foreach (var (index, step) in listEventInfor.Index()) step.ShowAnim(timeDelayShowItemInfor * index);
        Node.After(timeDelayShowItemInfor * listEventInfor.Count, UnLockButtons);
    }
}
