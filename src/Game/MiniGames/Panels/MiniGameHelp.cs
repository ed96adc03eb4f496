using Lobbyhop.Host.Interface;
using Lobbyhop.Host.Layouts;

/// <summary>Two pages, turned by a tap anywhere: the rules, then notes at the clock, the gifts and the boosters.</summary>
public sealed class MiniGameHelp : MiniGamePanel
{
    public Button btnBgTut = null!;
    public Node panelRule = null!, panelNotes = null!;

    /// <summary>What the second page explains, and so shows above the shade.</summary>
    public List<Node> listExplained = [];

    /// <summary>A board that must not be studied while the clock stands still.</summary>
    public Node? hiddenBoard;

    [Names("sound")]
    public string? tapSound;

    Action? onClosed;

    protected override void OnCreate() => btnBgTut.AddListener(OnClickBgTut);

    public void Open(Action? onClosed)
    {
        this.onClosed = onClosed;
        hiddenBoard?.Scale = Vector2.Zero;
        ShowNotes(false);
        Show();
    }

    void OnClickBgTut()
    {
        Play(tapSound);
        if (panelRule.Active)
        {
            ShowNotes(true);
            return;
        }
        ShowNotes(false);
        hiddenBoard?.Scale = Vector2.One;
        Hide();
        onClosed?.Invoke();
    }

    void ShowNotes(bool shown)
    {
        panelRule.Active = !shown;
        panelNotes.Active = shown;
        foreach (var part in listExplained) part.Layer = shown ? Layer.UILayer : null;
    }
}
