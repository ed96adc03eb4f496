using System.Security.Cryptography;
using System.Text;

namespace Lobbyhop.LocalServices;

/// <summary>
/// The secret that <see cref="LocalLogin"/> shares with the server. Tokens are signed when they are needed, so each run makes a
/// new key and neither keys nor tokens are ever on disk.
/// </summary>
public sealed class LoginKey
{
    /// <summary>Made on first use, because loading the system's cryptography would delay the start.</summary>
    readonly Lazy<byte[]> secret = new(static () => RandomNumberGenerator.GetBytes(32));

    public string Sign(string socialId) => Convert.ToHexStringLower(HMACSHA256.HashData(secret.Value, Encoding.UTF8.GetBytes(socialId)));

    internal bool Accepts(string socialId, string token) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(Sign(socialId)), Encoding.UTF8.GetBytes(token));
}
