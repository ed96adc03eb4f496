namespace Lobbyhop.LocalServices;

/// <summary>The numbers are those on the wire.</summary>
public enum MailType { Normal, Gift, Important, ForceSet, SilentForceSet }
