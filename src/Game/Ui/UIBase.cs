using Lobbyhop.Host.Interface;

/// <summary>A screen with the two standard buttons.</summary>
public abstract class UIBase : Component
{
    public Button? btnClose;

    /// <summary>Behind the content, as large as the screen: the shade, which closes the popup too.</summary>
    public Button? btnOutSide;
}
