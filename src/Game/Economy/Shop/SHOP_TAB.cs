/// <summary>
/// NONE is the default, so the first OpenTab for GEM or BOOST is not skipped.
/// </summary>
public enum SHOP_TAB { NONE, GEM, BOOST }
