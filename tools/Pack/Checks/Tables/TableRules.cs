using Lobbyhop.LocalServices;

namespace Lobbyhop.Pack.Checks;

/// <summary>What a feature relies on in its tables and no type can say. Each feature has a class of its own, found by its type.</summary>
abstract class TableRules
{
    readonly List<ContentProblem> problems = [];

    protected Workshop Workshop { get; private set; } = null!;
    protected TableManager Tables { get; private set; } = null!;
    protected List<int> Hotels => Tables.tableMap.datas.Select(h => h.hotel_id).ToList();

    public IEnumerable<ContentProblem> Broken(TableManager tables, Workshop workshop)
    {
        Tables = tables;
        Workshop = workshop;
        try { Check(); }
        catch (ContentException e) { problems.AddRange(e.Problems); }
        return problems;
    }

    protected abstract void Check();

    /// <param name="table">Its file name without the ending, or the whole path of a file that is no table.</param>
    /// <param name="place">Where in the file: a path such as "stages[2]", or a text that stands there.</param>
    protected void Require(string table, bool holds, string fault, string place = "")
    {
        if (holds) return;
        string path = table.Contains('/') ? table : $"tables/{table}.json";
        problems.Add(new(path, Workshop.LineOf(path, place), fault));
    }

    /// <summary>Looks at each row of a list.</summary>
    /// <param name="list">Where it stands in the table; empty if it is the whole table.</param>
    /// <param name="fault">Null for a good row.</param>
    protected void Each<T>(string table, string list, IEnumerable<T> rows, Func<T, string?> fault)
    {
        foreach (var (index, row) in rows.Index())
            if (fault(row) is { } text) Require(table, false, text, $"{list}[{index}]");
    }

    /// <summary>The numbers of the rows are 1 to <paramref name="last"/>, each once, in any order.</summary>
    protected void Numbered<T>(string table, string list, IReadOnlyCollection<T> rows, int last, Func<T, int> number)
    {
        Each(table, list, rows, row => number(row) >= 1 && number(row) <= last ? null : $"Number {number(row)} is not from 1 to {last}.");
        AllDiffer(table, list, rows, number);
        foreach (int missing in Enumerable.Range(1, last).Except(rows.Select(number)))
            Require(table, false, $"Number {missing} is missing.", list);
    }

    protected void AllDiffer<T>(string table, string list, IEnumerable<T> rows, Func<T, int> number)
    {
        var seen = new HashSet<int>();
        Each(table, list, rows, row => seen.Add(number(row)) ? null : $"Number {number(row)} is there twice.");
    }

    protected void Sells(string table, params IEnumerable<string> products)
    {
        foreach (string id in products)
            Require(table, Tables.tableIAP.configs.Any(p => p.id == id), $"'{id}' is sold, but it is not in table_iap.json.", id);
    }

    protected void Shows(string table, params IEnumerable<string> names)
    {
        foreach (string name in names) Require(table, NoPicture(name) == null, NoPicture(name)!, name);
    }

    protected void Says(string table, params IEnumerable<string> names)
    {
        foreach (string name in names) Require(table, NoText(name) == null, NoText(name)!, name);
    }

    /// <summary>The server tells the game of an event only if it is asked for the right type.</summary>
    protected void Runs(string table, string eventType) =>
        Require(table, Array.Exists(Workshop.Read<EventCalendar>("server/data/events.json").StageEvents, e => e.Type == eventType),
            $"There is no event of the type '{eventType}' in server/data/events.json.", "event_type");

    /// <summary>Null if the hotel has that level.</summary>
    protected string? NoLevel(int hotel, int level) => Tables.tableMap.datas.Find(h => h.hotel_id == hotel) is not { } found
        ? $"there is no hotel {hotel}"
        : level > found.total_level ? $"hotel {hotel} has no level {level}" : null;

    /// <summary>Null if there is one.</summary>
    protected string? NoPicture(string name) => Workshop.Stage.Pictures.WhyNot(name);
    protected string? NoText(string name) => Workshop.HasText(name) ? null : $"There is no text '{name}'.";
}
