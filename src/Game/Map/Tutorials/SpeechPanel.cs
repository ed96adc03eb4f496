/*
 * Show picks one of two faces and one of two labels for each message, then fits the panel to the
 * text. Every call sets both faces and both labels, so nothing visible is left over from the
 * message before.
 */
using Lobbyhop.Host.Drawing;

/// <summary>One side's speech: two faces, and a panel that grows with its text.</summary>
public sealed class SpeechPanel : Component
{
    const float Lowest = 135, Around = 50, AroundWithHint = 100;

    public Image girl = null!, boy = null!;
    public Node panel = null!, tapToSkip = null!;

    /// <summary>The one stands above the hint, the other has the panel for itself.</summary>
    public Label txtContent = null!, txtContent2 = null!;

    string usualGirl = "", usualBoy = "";

    /// <summary>
    /// Kept before Show can replace a picture, so that a message without its own face gets the
    /// usual one back.
    /// </summary>
    protected override void OnCreate() => (usualGirl, usualBoy) = (girl.Picture, boy.Picture);

    public void Show(BubbleTutData data)
    {
        Node.Active = true;
        var face = data.faceType == GamePlay.FaceType.Boy ? boy : girl;
        girl.Node.Active = face == girl;
        boy.Node.Active = face == boy;
        face.Picture = data.face != "" ? data.face : face == boy ? usualBoy : usualGirl;
        tapToSkip.Active = data.isShowTap;
        txtContent.Node.Active = txtContent2.Node.Active = false;
        if (data.keyContent != "") Say(data);
    }

    void Say(BubbleTutData data)
    {
        var text = data.isShowTap ? txtContent : txtContent2;
        text.Node.Active = true;
        text.SetTextI18n("Tutorial/" + data.keyContent, data.dicMulti);
        // Measured after the text is set. A text 60 high gives 110 without the hint, raised to
        // 135, and 160 with it.
        panel.Height = Math.Max(Lowest, text.MeasuredSize.Y + (data.isShowTap ? AroundWithHint : Around));
    }

    public void HideFaces() => girl.Node.Active = boy.Node.Active = false;
}
