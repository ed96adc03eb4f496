/// <summary>A hotel's starter packs, in the order in which they are offered.</summary>
public enum STARTER_PACK { NONE, WELCOME, SUPER, MEGA }
