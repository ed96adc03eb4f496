using Newtonsoft.Json;

namespace Lobbyhop.Pack.Checks;

/// <summary>Every table can be read, nothing in it is misspelt, and what they say fits together.</summary>
public sealed class TableCheck : ICheck
{
    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        string Text(string file) =>
            workshop.Content.ReadText("tables/" + file) ?? throw new ContentException("tables/" + file, 1, "The file is missing.");

        var problems = workshop.Content.List("tables").Select(path => Problem(path, Text)).OfType<ContentProblem>().ToList();
        if (problems.Count > 0) return problems;

        var tables = new TableManager();
        tables.Load(Text);
        return Program.All<TableRules>().SelectMany(rules => rules.Broken(tables, workshop));
    }

    /// <summary>Loads all tables with only this one filled, so that each fault is told of its own file.</summary>
    static ContentProblem? Problem(string path, Func<string, string> text)
    {
        string name = Path.GetFileName(path), reading = "";
        try
        {
            new TableManager().Load(Feed);
            return null;
        }
        catch (Exception e) when (e is JsonException or InvalidDataException)
        {
            // What is wrong with another one is told when it is its turn.
            return reading == name ? ContentProblem.In(path, e) : null;
        }

        string Feed(string file)
        {
            reading = file;
            return file == name ? text(file) : text(file).StartsWith('[') ? "[]" : "{}";
        }
    }
}
