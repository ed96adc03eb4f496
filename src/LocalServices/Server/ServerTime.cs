using System.Globalization;

namespace Lobbyhop.LocalServices;

/// <summary>All times on the server are UTC.</summary>
static class ServerTime
{
    public static DateTime Now(this TimeProvider clock) => clock.GetUtcNow().UtcDateTime;

    /// <summary>The form that times have in replies.</summary>
    public static string ToWire(this DateTime time) => time.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);
}
