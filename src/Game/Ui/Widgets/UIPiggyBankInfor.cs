using Lobbyhop.Host.Interface;

/// <summary>Explains a feature step by step over the whole screen. The piggy bank, events and mini-games each give it their rows.</summary>
public sealed class UIPiggyBankInfor : Component
{
    public List<EventHT.ItemInfor> listEventInfor = [];
    public float timeDelayShowItemInfor = .15f;

    /// <summary>Closes the panel once all rows are there.</summary>
    public Button btnBlur = null!;

    public void Show()
    {
        Node.Active = true;
        btnBlur.ClearListeners();
        foreach (var (index, row) in listEventInfor.Index()) row.ShowAnim(timeDelayShowItemInfor * index);
        this.InvokeSafe(() => btnBlur.AddListener(HideBubble), timeDelayShowItemInfor * listEventInfor.Count);
    }

    public void HideBubble()
    {
        Node.Active = false;
        btnBlur.ClearListeners();
        AudioManager.Instance.PlayButtonAudio();
    }
}
