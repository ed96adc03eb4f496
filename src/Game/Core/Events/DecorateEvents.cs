// The ids are those of decoration items.

/// <summary>The item to look at when the decoration scene starts.</summary>
public struct DecorateFocusLoadSceneItem(int id)
{
    public int id = id;
}

/// <summary>The player begins to decorate an item.</summary>
public struct DecorateDoItemEvent(int id)
{
    public int id = id;
}

/// <summary>A press has begun on an item.</summary>
public struct DecoratePointerDownEvent(int id)
{
    public int id = id;
}

/// <summary>A tap, not a drag, has ended on an unlocked item.</summary>
public struct DecoratePointerUpEvent(int id)
{
    public int id = id;
}

/// <summary>A variant is shown, but not yet saved.</summary>
public struct DecorateChangeEvent(Decorate.ItemInfor itemInfor, int indexUse)
{
    public int indexUse = indexUse;
    public Decorate.ItemInfor itemInfor = itemInfor;
}

public struct DecorateCancelEvent(int id)
{
    public int id = id;
}

public struct DecorateSaveItem(int id)
{
    public int id = id;
}

/// <summary>Saving the first variant unlocks the item.</summary>
public struct DecorateSaveItemFirstTime(int id)
{
    public int id = id;
}
