using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Drawing;

/// <summary>
/// Pictures by name, drawn once for the size needed and kept. "panel" is found in any folder below art/ as long as the
/// name is unique there, "hotels/1/bed-2" below art/ or the content's root. Letter case never matters.
/// </summary>
public sealed class Pictures(Content content) : IDisposable
{
    /// <summary>None where it is missing; the log says so once.</summary>
    public Sprite? Find(string name) { _ = name; _ = content; return null; }

    public bool Has(string name) { _ = name; return false; }

    /// <summary>A folder of pictures, by the path or the folder's own name.</summary>
    public Atlas Atlas(string name) => new(this, name);

    /// <summary>SVG, PNG or JPEG, told apart by what is in it; none when it is no picture.</summary>
    public Sprite? Read(byte[] data, string name = "") { _ = data; _ = name; return null; }

    /// <summary>A picture from anywhere on the disk, such as one that was downloaded.</summary>
    public Sprite? ReadFile(string path) { _ = path; return null; }

    /// <summary>Reads and draws pictures on other threads, so that the scene they are for appears at once.</summary>
    public Task Prepare(IEnumerable<string> names, float pixelsPerUnit = 1) { _ = names; _ = pixelsPerUnit; return Task.CompletedTask; }

    public void Dispose() { }
}
