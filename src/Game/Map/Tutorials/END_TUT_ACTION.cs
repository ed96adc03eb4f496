/// <summary>How the map goes on after a tutorial.</summary>
public enum END_TUT_ACTION { NONE = 0, CALL_AUTOPOPUP_LIST = 1 }
