using System.Collections.Concurrent;
using System.Xml;
using System.Xml.Linq;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Layouts;

/// <summary>Makes nodes from layout files, which content/layouts/README.md describes.</summary>
public sealed class LayoutLoader
{
    static readonly Dictionary<string, string> nothing = [];
    readonly Content content;
    ConcurrentDictionary<string, XElement?> files = new(StringComparer.OrdinalIgnoreCase);
    ConcurrentDictionary<string, LayoutPlan> plans = new(StringComparer.OrdinalIgnoreCase);

    public LayoutLoader(Content content)
    {
        this.content = content;
        // New caches, because another thread may still add entries from the old content to the old ones.
        content.Changed += _ => (files, plans) = (new(StringComparer.OrdinalIgnoreCase), new(StringComparer.OrdinalIgnoreCase));
    }

    public bool Has(string path) => content.Has(LayoutReader.FileOf(path));

    /// <summary>Instantiates "layouts/PATH.xml". Without a parent the node is detached, and none of its components run yet.</summary>
    public Node Make(string path, Node? parent = null)
    {
        var node = Plan(path).Build();
        if (parent != null) node.Parent = parent;
        return node;
    }

    /// <summary>Like <see cref="Make(string, Node?)"/> with the parameters a using layout would give.</summary>
    public Node Make(string path, IReadOnlyDictionary<string, string> parameters) => Compile(path, parameters).Build();

    /// <summary>What is wrong with a layout, and what it names. One that asks for parameters is checked where it is used.</summary>
    public LayoutReport Check(string path)
    {
        try
        {
            return new([], Plan(path).Names);
        }
        catch (LayoutException e)
        {
            return new(e.NeedsParameters ? [] : e.Problems, []);
        }
    }

    /// <summary>Like <see cref="Check"/>, for a file such as "layouts/Map/UIShop.xml".</summary>
    public LayoutReport CheckFile(string file) => Check(file["layouts/".Length..^".xml".Length]);

    /// <summary>Reads a layout and draws its pictures on other threads, so that making and first showing it is quick.</summary>
    public Task Warm(string path)
    {
        if (!Has(path)) return Task.CompletedTask;
        var (pictures, wardrobe) = (Stage.Current.Pictures, Stage.Current.Wardrobe);
        return BackgroundTasks.Run(path, p =>
        {
            var names = Plan(p).Names.ToLookup(thing => thing.Kind, thing => thing.Name);
            Parallel.Invoke(() => pictures.Prepare(names["picture"]), () => wardrobe.Prepare(names["person"]));
        });
    }

    LayoutPlan Plan(string path) => plans.GetOrAdd(path, p => Compile(p, nothing));

    LayoutPlan Compile(string path, IReadOnlyDictionary<string, string> parameters)
    {
        var problems = new List<ContentProblem>();
        var reader = new LayoutReader(Open, problems);
        var root = reader.Read(path, parameters);
        var plan = root == null ? null : new LayoutCompiler(problems).Compile(root);
        return problems.Count == 0 ? plan! : throw new LayoutException(problems) { NeedsParameters = reader.NeedsParameters };
    }

    XElement? Open(string path) => files.GetOrAdd(path, p =>
    {
        string file = LayoutReader.FileOf(p);
        if (content.ReadText(file) is not { } text) return null;
        try
        {
            return XDocument.Parse(text, LoadOptions.SetLineInfo).Root;
        }
        catch (XmlException e)
        {
            throw new LayoutException([ContentProblem.In(file, e)]);
        }
    });
}

public sealed record LayoutReport(IReadOnlyList<ContentProblem> Problems, IReadOnlyList<NamedThing> Names);
