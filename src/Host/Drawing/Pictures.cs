using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Drawing;

/// <summary>Pictures by name, drawn once for the size needed and kept.</summary>
public sealed class Pictures(Content content) : IDisposable
{
    public void Dispose() { _ = content; }
}
