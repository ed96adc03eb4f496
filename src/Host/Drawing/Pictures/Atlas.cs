namespace Lobbyhop.Host.Drawing;

/// <summary>A folder of pictures; what it lacks is looked up among the common ones.</summary>
public sealed class Atlas(Pictures pictures, string folder)
{
    /// <summary>None, without a complaint, where there is no such picture.</summary>
    public Sprite? Find(string name)
    {
        string own = folder + "/" + name;
        if (pictures.Has(own)) return pictures.Find(own);
        return pictures.Has(name) ? pictures.Find(name) : null;
    }
}
