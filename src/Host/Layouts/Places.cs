/*
 * Turns the placement attributes of a layout element into a Node. Override first merges the
 * attributes of a use element into those of the used root, changing that dictionary in place, so
 * it only affects nodes modelled afterwards. Model then reads each attribute through Values and
 * hands unreadable text to its fail callback. Fill and margin are applied last, because they
 * rework the anchors, size and position that the other attributes set.
 */
using System.Numerics;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Host.Layouts;

/// <summary>The attributes that every thing has: its name, where it is and how it is shown.</summary>
static class Places
{
    /// <summary>
    /// Lower-case forms of these names match the cases in Model, except "name", which is read
    /// before its loop. Override copies no attribute that is missing here.
    /// </summary>
    static readonly HashSet<string> names = new(StringComparer.OrdinalIgnoreCase)
    {
        "name", "at", "size", "anchor", "pivot", "fill", "margin", "scale", "turn", "opacity", "layer", "order", "active", "ignoreLayout",
    };

    public static bool Has(string attribute) => names.Contains(attribute);

    /// <summary>The attributes of a use element override those of the used layout's root.</summary>
    public static void Override(Dictionary<string, string> root, Dictionary<string, string> user)
    {
        // The root's own placement has to go first, or a root with size="100" would keep it
        // beneath the user's fill. In reverse, a leftover fill would overrule the user's size or
        // anchor.
        if (user.ContainsKey("fill")) foreach (var old in (string[])["at", "size", "anchor", "margin"]) root.Remove(old);
        else if (user.ContainsKey("size") || user.ContainsKey("anchor")) foreach (var old in (string[])["fill", "margin"]) root.Remove(old);
        foreach (var (name, value) in user)
            if (Has(name)) root[name] = value;
    }

    /// <summary>A node with that name and place, the model for all that are made of this element.</summary>
    public static Node Model(LayoutElement element, Action<string> fail)
    {
        var node = new Node(element.Attributes.GetValueOrDefault("name", element.Name));
        string fill = "";
        var margin = new Edges();
        foreach (var (name, value) in element.Attributes)
        {
            // Caught per attribute, so that one bad value does not keep the others from being read
            // if fail returns.
            try
            {
                switch (name.ToLowerInvariant())
                {
                    case "at": node.At = Values.Vector(value); break;
                    case "size": node.SizeDelta = Values.Vector(value); break;
                    case "anchor": (node.AnchorMin, node.AnchorMax) = Anchors(value); break;
                    case "pivot": node.Pivot = Corner(value); break;
                    case "fill": fill = value; break;
                    case "margin": margin = Edges.Parse(value); break;
                    case "scale": node.Scale = Values.Vector(value); break;
                    case "turn": node.Rotation = Values.Number(value); break;
                    case "opacity": node.Opacity = Values.Number(value); break;
                    case "layer": node.Layer = (Layer)Values.Parse(value, typeof(Layer)); break;
                    case "order": node.Order = (int)Values.Parse(value, typeof(int)); break;
                    case "active": node.Active = (bool)Values.Parse(value, typeof(bool)); break;
                    case "ignorelayout": node.IgnoreLayout = (bool)Values.Parse(value, typeof(bool)); break;
                }
            }
            catch (FormatException e)
            {
                fail($"{name}: {e.Message}");
            }
        }
        // Margin is used only by the two calls below, so without a fill it changes nothing.
        if (fill is not ("" or "parent" or "width" or "height")) fail("fill is parent, width or height.");
        if (fill is "parent" or "width") Fill(node, Vector2.UnitX, margin.Left, margin.Right);
        if (fill is "parent" or "height") Fill(node, Vector2.UnitY, margin.Bottom, margin.Top);
        return node;
    }

    /// <summary>
    /// Stretches the node along one axis and leaves the other untouched. Before is the margin at
    /// the low end, left or bottom, since Y grows upwards.
    /// </summary>
    static void Fill(Node node, Vector2 axis, float before, float after)
    {
        var other = Vector2.One - axis;
        node.AnchorMin *= other;
        node.AnchorMax = node.AnchorMax * other + axis;
        node.SizeDelta = node.SizeDelta * other - axis * (before + after);
        // Shifts the pivot to keep both margins: with 10 before, 30 after and pivot .5, the size
        // delta is -40 and the shift 5 - 15 = -10.
        node.At += axis * (before * (Vector2.One - node.Pivot) - after * node.Pivot);
    }

    static (Vector2, Vector2) Anchors(string text)
    {
        // Words must not reach Numbers, which would throw on them. One or two numbers fall through
        // to Corner and give a single point for both anchors.
        if (text.Length > 0 && !char.IsLetter(text[0]) && Values.Numbers(text) is [var x1, var y1, var x2, var y2])
            return (new(x1, y1), new(x2, y2));
        var corner = Corner(text);
        return (corner, corner);
    }

    /// <summary>"top", "bottom left", "center", or two numbers from 0 to 1.</summary>
    static Vector2 Corner(string text)
    {
        if (text.Length > 0 && !char.IsLetter(text[0])) return Values.Vector(text);
        // An axis that no word mentions stays centred: "top" gives (.5, 1), and so an empty text
        // gives the middle.
        var corner = new Vector2(.5f);
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            switch (word)
            {
                case "left": corner.X = 0; break;
                case "right": corner.X = 1; break;
                case "top": corner.Y = 1; break;
                case "bottom": corner.Y = 0; break;
                case "center": break;
                default: throw new FormatException($"'{word}' is not left, right, top, bottom or center.");
            }
        return corner;
    }
}
