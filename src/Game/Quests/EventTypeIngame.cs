/// <summary>The live events as quests name them. Tables hold the numbers.</summary>
public enum EventTypeIngame { world_tour = 1, tulip = 2, hotel_tournament = 3, endless_challenge = 4 }
