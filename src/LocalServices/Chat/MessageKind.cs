namespace Lobbyhop.LocalServices;

/// <summary>The numbers are those on the wire.</summary>
enum MessageKind { Text = -1, HeartRequest = 0, Sticker = 1 }
