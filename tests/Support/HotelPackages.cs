using System.Collections.Concurrent;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>The server's hotel packages, unpacked once, for games that run without a server.</summary>
static class HotelPackages
{
    static readonly ConcurrentDictionary<int, string> unpacked = [];

    public static string PackOf(int hotel) => unpacked.GetOrAdd(hotel, static hotel =>
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "hotels");
        Zip.Settle(Zip.Prepare(Path.Combine(AppContext.BaseDirectory, $"packs/server/content/Hotel{hotel}.zip"), folder));
        return Directory.GetFiles(folder, $"hotel{hotel}.pack", SearchOption.AllDirectories).Single();
    });
}
