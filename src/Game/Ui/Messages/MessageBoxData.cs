using Lobbyhop.Host.Drawing;

/// <summary>What a message box says and does. All texts are terms; a button without one is hidden.</summary>
public sealed class MessageBoxData
{
    public Action? chooseYes, chooseNo;

    /// <summary>After a tap beside the box has begun to close it.</summary>
    public Action? chooseOutside;
    public Action? chooseClose;
    public string message = "", title = "", yesText = "", noText = "";

    /// <summary>A picture above the text.</summary>
    public Sprite? spriteIcon;

    /// <summary>Yes comes after No.</summary>
    public bool revertBtn;
    public bool hideCloseBtn;

    /// <summary>A tap beside the box does nothing.</summary>
    public bool hideOutSideBtn;

    /// <summary>Over everything else.</summary>
    public bool uiTopLayer;
    public bool closeAfterChooseNo = true;
    public Dictionary<string, string>? msgI18n_params;
}
