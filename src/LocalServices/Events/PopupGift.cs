namespace Lobbyhop.LocalServices;

/// <summary>Lets each player claim the reward in a popup's layout once.</summary>
/// <param name="Code">The "reward_code" of the popup's button.</param>
/// <param name="ClaimedMessage">The term that the game shows for a second claim.</param>
sealed record PopupGift(string Code, string ClaimedMessage);
