namespace Lobbyhop.Pack.Checks;

/// <summary>What a feature relies on in its tables and no type can say. Each feature has a class of its own, found by its type.</summary>
abstract class TableRules
{
    readonly List<ContentProblem> problems = [];
    IReadOnlySet<string> terms = null!;

    protected Workshop Workshop { get; private set; } = null!;
    protected TableManager Tables { get; private set; } = null!;
    protected List<int> Hotels => Tables.tableMap.datas.Select(h => h.hotel_id).ToList();

    public IEnumerable<ContentProblem> Broken(TableManager tables, Workshop workshop, IReadOnlySet<string> terms)
    {
        Tables = tables;
        Workshop = workshop;
        this.terms = terms;
        Check();
        return problems;
    }

    protected abstract void Check();

    /// <param name="table">Its file name without the ending, or the whole path of a file that is no table.</param>
    protected void Require(string table, bool holds, string rule)
    {
        if (!holds) problems.Add(new(table.Contains('/') ? table : $"tables/{table}.json", 1, rule));
    }

    protected void Sells(string table, params IEnumerable<string> products)
    {
        foreach (string id in products)
            Require(table, Tables.tableIAP.configs.Any(p => p.id == id), $"'{id}' is sold, but it is not in table_iap.json.");
    }

    protected void Shows(string table, params IEnumerable<string> names)
    {
        foreach (string name in names) Require(table, Workshop.Stage.Pictures.Has(name), $"There is no picture '{name}'.");
    }

    protected void Says(string table, params IEnumerable<string> names)
    {
        foreach (string name in names) Require(table, terms.Contains(name), $"There is no text '{name}'.");
    }

    /// <summary>The numbers are 1 to <paramref name="last"/>, each once, in any order.</summary>
    protected static bool CountTo(int last, IEnumerable<int> numbers) => numbers.Order().SequenceEqual(Enumerable.Range(1, last));
}
