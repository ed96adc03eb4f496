namespace GamePlay;

/// <summary>Where a guest who is fetched by a vehicle is seen last: at the end of its way, or where it stopped.</summary>
public enum MoverItemType { PickToGoOut_NotHide = 0, DestroyWhenTake = 1 }
