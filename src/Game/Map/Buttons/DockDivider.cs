using Lobbyhop.Host.Interface;

/// <summary>Separates two groups of the dock; hidden while no button stands to its left.</summary>
public sealed class DockDivider : Component, IMapButton
{
    public void Refresh()
    {
        var row = Node.Parent!.Children;
        bool follows = false;
        for (int i = 0; row[i] != Node; i++) follows |= row[i].Active && row[i].Get<Button>() != null;
        Node.Active = follows;
    }
}
