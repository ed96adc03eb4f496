using System.Collections.Concurrent;
using System.Xml;
using System.Xml.Linq;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Layouts;

/// <summary>Makes nodes from layout files, which content/layouts/README.md describes.</summary>
public sealed class LayoutLoader(Content content)
{
    static readonly Dictionary<string, string> nothing = [];
    readonly ConcurrentDictionary<string, XElement?> files = new(StringComparer.OrdinalIgnoreCase);
    readonly ConcurrentDictionary<string, LayoutPlan> plans = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, LayoutAttribute> attributes = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Adds an attribute that every thing may have.</summary>
    /// <param name="names">What its value names, for the packer's checks; see <see cref="NamesAttribute"/>.</param>
    public void AddAttribute(string name, Action<Node, string> apply, string? names = null) => attributes[name] = new(apply, names);

    public bool Has(string path) => content.Has(LayoutReader.FileOf(path));

    /// <summary>A new node from "layouts/PATH.xml". Without a parent it waits on the workbench: nothing of it runs yet.</summary>
    public Node Make(string path, Node? parent = null)
    {
        var node = Plan(path).Build();
        if (parent != null) node.Parent = parent;
        return node;
    }

    /// <summary>Like <see cref="Make(string, Node?)"/> with the parameters a using layout would give.</summary>
    public Node Make(string path, IReadOnlyDictionary<string, string> parameters) => Compile(path, parameters).Build();

    /// <summary>What a layout names, for checks; throws when something is wrong with it.</summary>
    public IReadOnlyList<NamedThing> NamesIn(string path) => Plan(path).Names;

    /// <summary>Reads a layout on another thread, so that making it is quick.</summary>
    public Task Warm(string path) => !Has(path) ? Task.CompletedTask : Task.Run(() => Stage.Guard(path, p => Plan(p)));

    LayoutPlan Plan(string path) => plans.GetOrAdd(path, p => Compile(p, nothing));

    LayoutPlan Compile(string path, IReadOnlyDictionary<string, string> parameters)
    {
        var problems = new List<LayoutProblem>();
        var root = new LayoutReader(Open, problems).Read(path, parameters);
        var plan = root == null ? null : new LayoutCompiler(attributes, problems).Compile(root);
        return problems.Count == 0 ? plan! : throw new LayoutException(problems);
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
            throw new LayoutException([new(file, e.LineNumber, e.Message)]);
        }
    });
}

sealed record LayoutAttribute(Action<Node, string> Apply, string? Names);
