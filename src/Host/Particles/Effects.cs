using System.Numerics;

namespace Lobbyhop.Host.Drawing;

/// <summary>Throws a single effect somewhere; it clears itself away when it is over.</summary>
public static class Effects
{
    /// <summary>On a node, drawn just over it and gone with it.</summary>
    public static Particles Show(string effect, Node on, float size = 1) => Show(effect, on, default, size);

    /// <summary>At a place in the world, on a layer of its own choice.</summary>
    public static Particles Show(string effect, Vector2 world, Layer layer = Layer.UITop, float size = 1)
    {
        var particles = Show(effect, Stage.Current.Lasting, world, size);
        particles.Node.Layer = layer;
        return particles;
    }

    static Particles Show(string effect, Node parent, Vector2 at, float size)
    {
        var node = new Node(effect) { Parent = parent, At = at };
        var particles = new Particles { Effect = effect, Size = size };
        node.Add(particles);
        return particles;
    }
}
