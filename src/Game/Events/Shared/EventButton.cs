using Lobbyhop.Host.Drawing;

/// <summary>The map button of something that ends: it counts down, and is there only while the feature is open and on.</summary>
public abstract class EventButton : MapButton
{
    public Label txtTime = null!;

    protected abstract int SecondsLeft { get; }

    /// <summary>An event that stays visible after its end says "Finished" meanwhile.</summary>
    protected virtual int SecondsShown => SecondsLeft;

    protected override bool IsShown => SecondsShown > 0 && IsUnlocked;

    public override void Refresh()
    {
        base.Refresh();
        if (!Node.Active) return;
        if (SecondsLeft > 0) txtTime.Text = GameUtils.GetTimeStringFormat(SecondsLeft);
        else txtTime.SetTextI18n("txt_finish");
    }
}
