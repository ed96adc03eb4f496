using Lobbyhop.Host.Drawing;

/// <summary>A line that slides away from a button and says why the tap did nothing.</summary>
public sealed class TipText : Component
{
    const float FadeSeconds = .4f;

    public Label txtMsg = null!;
    public Node plate = null!;

    /// <summary>How far it slides, in canvas units, and for how long.</summary>
    public float deltaPos = 40, timeTween = 1.5f;

    /// <param name="anchor">Where it starts; without one, in the middle of the screen.</param>
    /// <param name="msg">A term.</param>
    /// <param name="textWidth">The width at which the text wraps; -1: as wide as the text.</param>
    /// <param name="textHeight">-1: as high as the text.</param>
    /// <param name="marginPosX">From the anchor to the start, in canvas units.</param>
    public static void Create(Node? anchor, TipDirection direction, string msg, Action? onEnd = null,
        IReadOnlyDictionary<string, string>? textParams = null, float textWidth = -1, float textHeight = -1,
        float marginPosX = 0, float marginPosY = 0)
    {
        var start = (anchor ?? PopupManager.Instance.uiCanvas).WorldPosition + new Vector2(marginPosX, marginPosY) * View.CanvasScale;
        Create2(anchor, start, direction, msg, onEnd, textParams, textWidth, textHeight);
    }

    /// <summary>At a place in the world, below that parent. The margins are world units too.</summary>
    public static void Create2(Node? parent, Vector2 createPos, TipDirection direction, string msg, Action? onEnd = null,
        IReadOnlyDictionary<string, string>? textParams = null, float textWidth = -1, float textHeight = -1,
        float marginPosX = 0, float marginPosY = 0)
    {
        var tip = Stage.Current.Layouts.Make("Common/UITips").Get<TipText>()!;
        // Before it is shown: FitText then fits only the dimensions that were not given.
        if (textWidth != -1)
        {
            tip.txtMsg.Node.Width = textWidth;
            tip.txtMsg.Wrap = true;
        }
        if (textHeight != -1) tip.txtMsg.Node.Height = textHeight;
        tip.Node.Parent = parent ?? PopupManager.Instance.uiCanvas;
        tip.Node.WorldPosition = createPos + new Vector2(marginPosX, marginPosY);
        tip.Node.Order = PopupManager.GetSortingLayer(1);
        tip.Slide(direction, msg, onEnd, textParams);
    }

    void Slide(TipDirection direction, string msg, Action? onEnd, IReadOnlyDictionary<string, string>? textParams)
    {
        txtMsg.SetTextI18n(msg, textParams);
        plate.KeepInView();
        var way = direction switch
        {
            TipDirection.Up => Vector2.UnitY,
            TipDirection.Down => -Vector2.UnitY,
            TipDirection.Right => Vector2.UnitX,
            _ => -Vector2.UnitX,
        };
        Node.FadeTo(0, FadeSeconds).Delayed(timeTween - FadeSeconds);
        plate.MoveAtTo(plate.At + way * deltaPos, timeTween).Then(() =>
        {
            onEnd?.Invoke();
            Node.Destroy();
        });
    }
}
