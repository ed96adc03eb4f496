namespace Lobbyhop.LocalServices;

/// <summary>
/// Brings a database up to date. Each service keeps its steps beside its code as topic_01.sql, topic_02.sql and so on. A step
/// runs once and is remembered by its file name, so a released step is never edited or renamed: add the next one.
/// </summary>
static class Schema
{
    public static void Upgrade(Database database) => database.InTransaction(() =>
    {
        database.Execute("CREATE TABLE IF NOT EXISTS schema_steps (name TEXT PRIMARY KEY)");
        var assembly = typeof(Schema).Assembly;
        var steps = assembly.GetManifestResourceNames().Where(name => name.EndsWith(".sql")).Order(StringComparer.Ordinal);
        foreach (string name in steps.Except(database.Query<string>("SELECT name FROM schema_steps")))
        {
            using var step = new StreamReader(assembly.GetManifestResourceStream(name)!);
            database.Execute(step.ReadToEnd());
            database.Execute("INSERT INTO schema_steps VALUES (@name)", new { name });
        }
    });
}
