using System.Numerics;

namespace Lobbyhop.Host.Drawing;

/// <summary>Plays an effect that removes itself when it is over. Endless effects must be stopped.</summary>
public static class Effects
{
    /// <summary>On a node or a person, drawn just over it and gone with it.</summary>
    public static Particles Show(string effect, Node on, float size = 1)
    {
        var node = new Node(effect);
        node.Fill();
        var particles = Add(node, effect, size);
        node.Parent = on;
        return particles;
    }

    /// <summary>At a place in the world.</summary>
    public static Particles Show(string effect, Vector2 world, Layer layer = Layer.UITop, float size = 1)
    {
        var node = new Node(effect) { Layer = layer, At = world };
        var particles = Add(node, effect, size);
        node.Parent = Stage.Current.Lasting;
        return particles;
    }

    static Particles Add(Node node, string effect, float size) =>
        (Particles)node.Add(new Particles { Effect = effect, Size = size, DestroyWhenOver = true });
}
