using Dapper;
using Lobbyhop.Host;
using Microsoft.Data.Sqlite;

namespace Lobbyhop.LocalServices;

/// <summary>
/// The server's SQLite database. Statements take their values by name (@id) from an object, and a row fills the properties
/// named like its columns: full_name fills FullName. Row types need a parameterless constructor.
/// </summary>
sealed class Database : IDisposable
{
    const string FileName = "server.db";
    const int Corrupt = 11;
    const int NotADatabase = 26;

    readonly SqliteConnection connection;
    SqliteTransaction? transaction;

    static Database() => DefaultTypeMap.MatchNamesWithUnderscores = true;

    Database(string source)
    {
        connection = new(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString());
        try
        {
            connection.Open();
            Execute("PRAGMA journal_mode = WAL");
            if (Find<string>("PRAGMA quick_check(1)") is var result and not "ok") throw new SqliteException(result, Corrupt);
            Schema.Upgrade(this);
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>A damaged file is put aside and a new one begun; the game then pushes its save again.</summary>
    /// <param name="folder">Null keeps the database in memory.</param>
    public static Database Open(string? folder)
    {
        if (folder == null) return new(":memory:");
        Directory.CreateDirectory(folder);
        string file = Path.Combine(folder, FileName);
        try
        {
            return new(file);
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NotADatabase)
        {
            Log.Error($"The local server's database is damaged and was put aside: {e.Message}");
            File.Move(file, file + ".damaged", overwrite: true);
            File.Delete(file + "-wal");
            File.Delete(file + "-shm");
            return new(file);
        }
    }

    /// <summary>Transactions run one at a time, so services need no locks of their own.</summary>
    public T InTransaction<T>(Func<T> work)
    {
        lock (connection)
        {
            using var current = connection.BeginTransaction();
            transaction = current;
            try
            {
                var result = work();
                current.Commit();
                return result;
            }
            finally
            {
                transaction = null;
            }
        }
    }

    public void InTransaction(Action work) => InTransaction(() =>
    {
        work();
        return true;
    });

    /// <summary>Returns the number of rows changed.</summary>
    public int Execute(string sql, object? values = null) => connection.Execute(sql, values, transaction);

    public List<T> Query<T>(string sql, object? values = null) => connection.Query<T>(sql, values, transaction).AsList();

    /// <summary>The first row, or the type's default if there is none.</summary>
    public T? Find<T>(string sql, object? values = null) => connection.QueryFirstOrDefault<T>(sql, values, transaction);

    public void Dispose()
    {
        lock (connection) connection.Dispose();
    }
}
