/// <summary>What hearts cost, and how the sale is reported.</summary>
/// <param name="ForVideo">Hearts for one video.</param>
public readonly record struct HeartOffer(int Gems, int Hearts, int ForVideo, TRACK_EVENT_NAME ChangeType, string Placement);
