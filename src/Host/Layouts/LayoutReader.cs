/*
 * Turns the XML of a layout into one tree of elements, with parameters filled in and with slots
 * and used layouts replaced by their content. ReadElement and Fill walk down a file; a use element
 * goes through ReadUsed to ReadRoot again, with a new Use that holds the scope, parameters and
 * slot content of that layout. Faults go to the problem list and reading goes on, so a returned
 * tree may still have problems.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;
using System.Xml;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host.Layouts;

/// <summary>Reads a layout file with all the layouts it uses into one tree of elements.</summary>
sealed partial class LayoutReader(Func<string, XElement?> open, List<ContentProblem> problems)
{
    /// <summary>
    /// The layout read first has depth 0; a use at depth 20 is still read, one at 21 is reported.
    /// This is what stops a layout that uses itself.
    /// </summary>
    const int Deepest = 20;

    /// <param name="Given">The parameters.</param>
    /// <param name="Inside">What the user puts into the slot.</param>
    sealed record Use(LayoutScope Scope, IReadOnlyDictionary<string, string> Given, List<LayoutElement> Inside, int Depth)
    {
        public HashSet<string> Asked { get; } = new(StringComparer.OrdinalIgnoreCase);
        public bool SlotFound { get; set; }
    }

    /// <summary>Set when the layout itself asks for parameters: it can only be used by another one.</summary>
    public bool NeedsParameters { get; private set; }

    /// <summary>
    /// LayoutLoader.CheckFile cuts off the same beginning and ending, so both must change together.
    /// </summary>
    public static string FileOf(string layout) => $"layouts/{layout}.xml";

    public LayoutElement? Read(string layout, IReadOnlyDictionary<string, string> parameters)
    {
        var use = new Use(new LayoutScope(FileOf(layout)), parameters, [], 0);
        return ReadRoot(layout, use) ?? Fail(use.Scope, 1, $"There is no layout '{layout}'.");
    }

    LayoutElement? ReadRoot(string layout, Use use)
    {
        if (open(layout) is not { } xml) return null;
        var read = new List<LayoutElement>();
        ReadElement(xml, use, read);
        // A root that is a slot or a use can yield no element or several; the first is taken.
        // LayoutElement.IsIn needs it to count the root as part of the using layout too.
        return use.Scope.Root = read.FirstOrDefault();
    }

    void ReadElement(XElement xml, Use use, List<LayoutElement> into)
    {
        switch (xml.Name.LocalName)
        {
            case "slot": FillSlot(xml, use, into); break;
            case "use": ReadUsed(xml, use, into); break;
            default: into.Add(Fill(new LayoutElement(xml.Name.LocalName, use.Scope, LineOf(xml)), xml, use)); break;
        }
    }

    LayoutElement Fill(LayoutElement element, XElement xml, Use use)
    {
        // An optional parameter that was not given leaves the attribute out. On a use element this
        // lets the default inside the used layout apply.
        foreach (var attribute in xml.Attributes())
            if (WithParameters(attribute.Value, use) is { } value) element.Attributes[attribute.Name.LocalName] = value;
        foreach (var child in xml.Elements()) ReadElement(child, use, element.Children);
        // Text next to child elements is dropped.
        if (!xml.HasElements) element.Text = WithParameters(xml.Value, use)?.Trim() ?? "";
        return element;
    }

    void FillSlot(XElement xml, Use use, List<LayoutElement> into)
    {
        if (use.SlotFound) Fail(use.Scope, LineOf(xml), "A layout has one slot only.");
        use.SlotFound = true;
        // The user's elements were already read with the user's scope and parameters, so they go
        // in as they are. The slot's own children are only read as a default.
        if (use.Inside.Count > 0) into.AddRange(use.Inside);
        else foreach (var standing in xml.Elements()) ReadElement(standing, use, into);
    }

    void ReadUsed(XElement xml, Use user, List<LayoutElement> into)
    {
        // Filled with the user's own parameters first, so a value can be handed down through
        // several layouts.
        var given = Fill(new LayoutElement("use", user.Scope, LineOf(xml)), xml, user);
        if (!given.Attributes.Remove("layout", out var layout))
        {
            Fail(user.Scope, given.Line, "use needs a layout.");
            return;
        }
        // Things go to the slot; components join the root of the used layout at the end.
        var inside = given.Children.FindAll(c => c.IsThing);
        var use = new Use(new LayoutScope(FileOf(layout), user.Scope, given.Line), given.Attributes, inside, user.Depth + 1);
        if (use.Depth > Deepest)
        {
            Fail(user.Scope, given.Line, $"The layout '{layout}' uses itself.");
            return;
        }
        if (ReadRoot(layout, use) is not { } root)
        {
            Fail(user.Scope, given.Line, $"There is no layout '{layout}'.");
            return;
        }
        if (inside.Count > 0 && !use.SlotFound) Fail(user.Scope, inside[0].Line, $"The layout '{layout}' has no slot for this.");
        // Asked is complete only after ReadRoot. Place attributes need no parameter of their name.
        foreach (var name in given.Attributes.Keys)
            if (!Places.Has(name) && !use.Asked.Contains(name))
                Fail(user.Scope, given.Line, $"The layout '{layout}' has no parameter '{name}'.");
        Places.Override(root.Attributes, given.Attributes);
        root.Children.AddRange(given.Children.Where(c => !c.IsThing));
        into.Add(root);
    }

    /// <summary>Null if the text is only an optional parameter, "{name|}", that was not given.</summary>
    string? WithParameters(string text, Use use)
    {
        if (!text.Contains('{')) return text;
        // Without a size, "{size|12}" gives "12" and "{size|}" gives null. A size given as ""
        // gives "", because left stays false.
        bool left = false, isGiven = false;
        var filled = Parameter().Replace(text, match =>
        {
            string name = match.Groups["name"].Value;
            use.Asked.Add(name);
            string lead = match.Groups["lead"].Value;
            isGiven |= use.Given.TryGetValue(name, out var value);
            if (value != null) return value == "" ? "" : lead + value;
            if (lead != "") return "";
            var otherwise = match.Groups["default"];
            if (!otherwise.Success) Fail(use.Scope.User ?? use.Scope, use.Scope.Line, $"The parameter '{name}' is not given.");
            // Only the layout read first sets this, and LayoutLoader.Check then ignores its
            // problems. Deeper down, the using layout is at fault.
            NeedsParameters |= !otherwise.Success && use.Depth == 0;
            left |= otherwise.Length == 0;
            return otherwise.Value;
        });
        // OriginOf searches names for these values. An empty one would be found in every name.
        if (isGiven && filled != "") use.Scope.Filled.Add(filled);
        return left && filled == "" ? null : filled;
    }

    // Texts keep their {0}: a parameter begins with a letter. {_kind} is "_hard" or nothing.
    [GeneratedRegex(@"\{(?<lead>_?)(?<name>[A-Za-z]\w*)(\|(?<default>[^{}]*))?\}")]
    private static partial Regex Parameter();

    static int LineOf(IXmlLineInfo xml) => xml.LineNumber;

    /// <summary>
    /// Returns null so that Read can report and return in one expression.
    /// </summary>
    LayoutElement? Fail(LayoutScope scope, int line, string text)
    {
        problems.Add(new(scope.File, line, text + scope.UsedBy));
        return null;
    }
}
