using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <param name="Code">In capitals.</param>
/// <param name="MaxClaims">Null: any number of players may claim it.</param>
/// <param name="MadeUpClaims">How many of them made-up players have taken.</param>
/// <param name="IsSecret">The chat offers it without showing the code.</param>
sealed record GiftCode(string Code, JArray Reward, int? MaxClaims, int MadeUpClaims, bool IsSecret);
