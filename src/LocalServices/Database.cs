using Microsoft.Data.Sqlite;

namespace Lobbyhop.LocalServices;

/// <summary>What the server remembers. Each part of it makes its own tables; one request at a time works with them.</summary>
sealed class Database : IDisposable
{
    readonly SqliteConnection connection;

    /// <param name="folder">Null: nothing outlives the server.</param>
    public Database(string? folder)
    {
        if (folder != null) Directory.CreateDirectory(folder);
        connection = new(new SqliteConnectionStringBuilder
        {
            DataSource = folder == null ? ":memory:" : Path.Combine(folder, "server.db"),
            Pooling = false,
        }.ToString());
        connection.Open();
        Run("PRAGMA journal_mode = WAL");
    }

    /// <summary>All of it happens or nothing.</summary>
    public T Together<T>(Func<T> work)
    {
        lock (connection)
        {
            using var transaction = connection.BeginTransaction();
            var result = work();
            transaction.Commit();
            return result;
        }
    }

    /// <param name="values">For ?1, ?2 ... in the text.</param>
    public void Run(string sql, params object?[] values)
    {
        using var command = Prepare(sql, values);
        command.ExecuteNonQuery();
    }

    public List<T> Read<T>(string sql, Func<SqliteDataReader, T> row, params object?[] values)
    {
        using var command = Prepare(sql, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(row(reader));
        return rows;
    }

    SqliteCommand Prepare(string sql, object?[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        for (int i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"?{i + 1}", values[i] ?? DBNull.Value);
        return command;
    }

    public void Dispose() => connection.Dispose();
}
