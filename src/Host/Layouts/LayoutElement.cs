namespace Lobbyhop.Host.Layouts;

/// <summary>An element of a layout, with parameters filled in and used layouts put in their places.</summary>
sealed class LayoutElement(string name, LayoutScope scope, int line)
{
    public string Name { get; } = name;

    /// <summary>The file it was written in.</summary>
    public LayoutScope Scope { get; } = scope;
    public int Line { get; } = line;
    public string Text { get; set; } = "";
    public Dictionary<string, string> Attributes { get; } = new(StringComparer.OrdinalIgnoreCase);
    public List<LayoutElement> Children { get; } = [];

    /// <summary>Elements that begin with a capital are components of the thing around them, or fields of one.</summary>
    public bool IsThing => char.IsLower(Name[0]);

    /// <summary>The root of a used layout also belongs to the file that uses it, which may give it a name.</summary>
    public bool IsIn(LayoutScope scope) => Scope == scope || Scope.Root == this && Scope.User == scope;

    // Filled in by the compiler: the place in the plan, where the things below end, and the components.
    public int Index, End;
    public readonly List<(Type Type, LayoutElement Element)> Components = [];
}

/// <summary>One use of a layout file: the names in it are looked for here first.</summary>
/// <param name="line">Where the user uses it.</param>
sealed class LayoutScope(string file, LayoutScope? user = null, int line = 1)
{
    public string File => file;
    public LayoutScope? User => user;
    public int Line => line;

    /// <summary>For error messages: the fault may be in the parameters that the using layout gave.</summary>
    public string UsedBy => user == null ? "" : $" Used by {user.File}, line {line}.{user.UsedBy}";
    public LayoutElement? Root { get; set; }

    /// <summary>The values that parameters went into.</summary>
    public HashSet<string> Filled { get; } = [];

    /// <summary>Where a name was written: here, or in the layout that gave it as a parameter.</summary>
    public (string File, int Line) OriginOf(string name, int here) =>
        user != null && Filled.Any(name.Contains) ? user.OriginOf(name, line) : (file, here);
}
