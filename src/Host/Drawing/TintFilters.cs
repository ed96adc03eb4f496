using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>Colour filters that multiply pictures by a tint, kept because making one costs more than using it.</summary>
sealed class TintFilters : IDisposable
{
    const int Most = 256;
    readonly Dictionary<uint, SKColorFilter> filters = [];

    public SKColorFilter For(Color tint)
    {
        var color = new SKColor(Byte(tint.R), Byte(tint.G), Byte(tint.B));
        if (filters.TryGetValue((uint)color, out var filter)) return filter;
        if (filters.Count >= Most) Dispose();
        return filters[(uint)color] = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
    }

    static byte Byte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);

    public void Dispose()
    {
        foreach (var filter in filters.Values) filter.Dispose();
        filters.Clear();
    }
}
