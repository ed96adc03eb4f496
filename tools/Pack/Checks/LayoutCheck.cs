namespace Lobbyhop.Pack.Checks;

/// <summary>Every layout can be made, and all that it names is there.</summary>
public sealed class LayoutCheck : ICheck
{
    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        // A broken part is reported for each layout that uses it.
        return workshop.Layouts.SelectMany(report => report.Problems)
            .DistinctBy(problem => (problem.File, problem.Line, problem.Text.Split(" Used by ")[0]))
            .Concat(workshop.Layouts.SelectMany(report => report.Names).Where(thing => !Exists(thing.Kind, thing.Name, workshop))
                .Select(thing => new ContentProblem(thing.File, thing.Line, thing.Kind == "picture"
                    ? workshop.Stage.Pictures.WhyNot(thing.Name)! : $"There is no {thing.Kind} '{thing.Name}'.")));
    }

    static bool Exists(string kind, string name, Workshop workshop)
    {
        try { return IsThere(kind, name, workshop); }
        catch (ContentException)
        {
            // Another check says which file with such names is broken.
            return true;
        }
    }

    static bool IsThere(string kind, string name, Workshop workshop) => kind switch
    {
        "picture" => workshop.Stage.Pictures.Has(name),
        "style" => workshop.Stage.TextStyles.Has(name),
        "sound" => workshop.Content.Has($"sounds/common/{name}.score") || workshop.Content.Has($"sounds/guests/{name}.score"),
        "layout" => workshop.Stage.Layouts.Has(name),
        "guest" => workshop.Stage.Layouts.Has("People/" + name),
        "person" => workshop.Stage.Wardrobe.Has(name),
        "animation" => workshop.Animations.Contains(name),
        "term" => workshop.HasText(name),
        "effect" => workshop.Stage.EffectTable.Has(name),
        _ => true,
    };
}
