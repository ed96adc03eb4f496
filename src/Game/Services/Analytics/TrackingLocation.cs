/// <summary>The names are sent as the parameter "location".</summary>
public enum TrackingLocation { Map, GamePlay, MiniGame }
