namespace Lobbyhop.Host.Interface;

/// <summary>Places its node's children, or sizes the node itself.</summary>
public interface ILayoutGroup
{
    /// <summary>Called when the node or a child has changed; arranging twice changes nothing more.</summary>
    void Arrange();
}
