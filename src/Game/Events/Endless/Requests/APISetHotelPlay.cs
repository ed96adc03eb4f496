namespace EventEndless;

/// <summary>Fixes the hotel of the player's runs; -1 leaves it open.</summary>
public sealed class APISetHotelPlay(int event_id, int hotel_id)
    : APIEventRequest<APIResultBase>("event_endless_set_hotel_play", ("event_id", event_id), ("hotel_id", hotel_id), User);
