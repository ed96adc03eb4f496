/// <summary>Adds the buttons of server popups to the map's panels, each once while the map is shown.</summary>
public sealed class EventPopupMapButtons : Component, IMapButton
{
    readonly HashSet<int> requested = [];

    public void Refresh()
    {
        foreach (var popup in EventPopupManager.Instance.GetListCanShowButton())
            if (requested.Add(popup.id)) EventPopupManager.LoadButtonBundle(popup, button => Place(button, popup));
    }

    void Place(Node button, EventPopupData popup)
    {
        if (!Alive)
        {
            button.Destroy();
            return;
        }
        var map = UIMap.Instance!;
        var conditions = popup.GetParams()!;
        button.Parent = conditions.button_align == 1 ? map.leftButtons : map.rightButtons;
        if (conditions.button_position == 1) button.SiblingIndex = 0;
        button.Get<EventPopupMapButton>()?.Init(popup);
    }
}
