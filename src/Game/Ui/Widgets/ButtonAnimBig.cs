/// <summary>A gentler press animation, for large things.</summary>
public sealed class ButtonAnimBig() : PressAnimation(.9f, 1.005f, .995f);
