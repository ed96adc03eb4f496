using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A box that opens at a number of stars. A tap shows what is in it.</summary>
public sealed class UIStartGiftItem : Component
{
    public Label txtRequireStar = null!;
    public Button button = null!;
    public Node doneRoot = null!;
    public Image imgGiftBox = null!;

    public StarGiftData data { get; private set; } = new();

    public void Init(StarGiftData row, bool isComplete, UIStarGiftBox controller)
    {
        data = row;
        txtRequireStar.Text = $"{row.require_star}";
        Show(isComplete);
        button.ClearListeners();
        button.AddListener(() => controller.ShowRewardBubble2(this));
    }

    public void SetComplete() => Show(claimed: true);

    void Show(bool claimed) => (doneRoot.Active, button.Enabled, txtRequireStar.Node.Active) = (claimed, !claimed, !claimed);
}
