namespace Lobbyhop.Host.Device;

/// <summary>Whether ads may follow the player across apps.</summary>
public enum TrackingStatus { NotDetermined, Restricted, Denied, Authorized }
