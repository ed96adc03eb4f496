/// <summary>The data files of the hotels.</summary>
public static class HotelFiles
{
    /// <summary>Null when the hotel has no such file here.</summary>
    public static string? Read(int hotelId, string file) => DataFiles.ReadText($"hotels/hotel{hotelId}/{file}");
}
