/// <summary>Another hotel is the current one.</summary>
public struct OnMapChangeEvent
{
    public int hotelId;
    public int regionId;
}

/// <summary>The map camera is about to show more or less.</summary>
public struct CameraMapChangeSizeEvent(float _size)
{
    public float size = _size;
}

/// <summary>A hotel item has reached a new level.</summary>
public struct UpgradeItemEvent
{
    public int id;
    public string configName;
    public int hotelId;
    public int level;
}

/// <summary>The picture of a hotel item must be drawn anew.</summary>
public struct UpgradeUpdateUiEvent
{
    public int id;
    public string configName;
}

/// <summary>Something was bought from a server event's popup.</summary>
public struct EventPopupBuyEvent
{
    public int id;
}
