namespace Lobbyhop.Host.Drawing;

/// <summary>A folder of pictures that falls back to the common ones.</summary>
public sealed class Atlas(Pictures pictures, string folder)
{
    /// <summary>Null if missing; nothing is logged.</summary>
    public Sprite? Find(string name)
    {
        string own = folder + "/" + name;
        if (pictures.Has(own)) return pictures.Find(own);
        return pictures.Has(name) ? pictures.Find(name) : null;
    }
}
