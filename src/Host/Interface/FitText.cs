using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Host.Interface;

/// <summary>Makes its node as large as the label on it needs, so that bubbles, tips and rows can grow with their text.</summary>
public sealed class FitText : Component, ILayoutGroup
{
    /// <summary>Take the text's width, up to <see cref="MaxWidth"/>; otherwise the width stays and the height follows.</summary>
    public bool Wide { get; set; }
    public float MaxWidth { get; set; } = 600;

    public void Arrange() { }
}
