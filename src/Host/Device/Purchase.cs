/*
 * Identifies one paid purchase, which goes back to IStore.Complete once the player has the goods.
 */
namespace Lobbyhop.Host.Device;

public sealed record Purchase(string ProductId, string TransactionId);
