namespace GamePlay;

/// <summary>A thing's named looks: a room that is free, taken or dirty, a machine that rests or works.</summary>
public sealed class CollectionItem : Component
{
    public List<CollectionItemData> data = [];

    public string currentAnim { get; private set; } = "";

    /// <summary>Shows this state and no other.</summary>
    public void SetAnim(string anim)
    {
        HideAllState();
        ShowStatus(anim);
    }

    /// <summary>Shows it over what is seen already.</summary>
    public void ShowStatus(string anim)
    {
        if (Show(anim, true)) currentAnim = anim;
    }

    public void HideStatus(string anim)
    {
        if (Show(anim, false)) currentAnim = RoomAnim.None;
    }

    bool Show(string anim, bool shown)
    {
        if (data.Find(d => d.stateName == anim) is not { } state) return false;
        foreach (var item in state.listStateItem) item.Active = shown;
        return true;
    }

    public void HideAllState()
    {
        foreach (var state in data)
            foreach (var item in state.listStateItem) item.Active = false;
    }
}
