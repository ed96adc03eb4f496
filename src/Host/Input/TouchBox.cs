using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Host.Input;

/// <summary>An invisible place to touch, as large as its node.</summary>
public class TouchBox : Drawable
{
    protected internal override void Draw(Painter painter) { }
}
