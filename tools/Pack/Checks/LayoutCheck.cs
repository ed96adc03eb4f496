namespace Lobbyhop.Pack.Checks;

/// <summary>Every layout can be made, and all that it names is there.</summary>
public sealed class LayoutCheck : ICheck
{
    IReadOnlyDictionary<string, TextCheck.Text>? terms;

    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        terms = TextCheck.TextsOf(workshop.Content);
        var layouts = workshop.Content.List("layouts").Where(p => p.EndsWith(".xml", StringComparison.OrdinalIgnoreCase));
        foreach (var path in layouts)
        {
            var report = workshop.Stage.Layouts.CheckFile(path);
            foreach (var problem in report.Problems) yield return problem;
            foreach (var thing in report.Names)
                if (!Exists(thing.Kind, thing.Name, workshop))
                    yield return new(thing.File, thing.Line, $"There is no {thing.Kind} '{thing.Name}'.{thing.UsedBy}");
        }
    }

    bool Exists(string kind, string name, Workshop workshop)
    {
        try { return IsThere(kind, name, workshop); }
        catch (ContentException)
        {
            // Another check says which file with such names is broken.
            return true;
        }
    }

    bool IsThere(string kind, string name, Workshop workshop) => kind switch
    {
        "picture" => workshop.Stage.Pictures.Has(name),
        "style" => workshop.Stage.TextStyles.Has(name),
        "sound" => workshop.Content.Has($"sounds/common/{name}.score") || workshop.Content.Has($"sounds/guests/{name}.score"),
        "layout" => workshop.Stage.Layouts.Has(name),
        "guest" => workshop.Stage.Layouts.Has("People/" + name),
        "person" => workshop.Stage.Wardrobe.Has(name),
        "term" => terms?.ContainsKey(name) ?? true,
        "effect" => workshop.Stage.EffectTable.Has(name),
        _ => true,
    };
}
