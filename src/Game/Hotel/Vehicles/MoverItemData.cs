namespace GamePlay;

/// <summary>Whom a vehicle fetches, and by which way.</summary>
/// <param name="cusLayer">The guest's drawing order on board; -1: as before.</param>
sealed record MoverItemData(CustomerController owner, Node startPos, Node midlePos, Node endPos, int cusLayer);
