namespace Lobbyhop.Host.Drawing;

/// <summary>A folder of pictures; what it lacks is looked up among the common ones.</summary>
public sealed class Atlas(Pictures pictures, string folder)
{
    public string Folder { get; } = folder;

    /// <summary>None, and no complaint, where there is no such picture.</summary>
    public Sprite? Find(string name) => pictures.Has(Folder + "/" + name) ? pictures.Find(Folder + "/" + name) : pictures.Has(name) ? pictures.Find(name) : null;
}
