using Dapper;
using Lobbyhop.Host;
using Lobbyhop.Host.Storage;
using Microsoft.Data.Sqlite;

namespace Lobbyhop.LocalServices;

/// <summary>
/// The server's SQLite database. Statements take their values by name (@id) from an object, and a row fills the properties
/// named like its columns: full_name fills FullName. Row types need a parameterless constructor.
/// </summary>
/// <param name="folder">Null keeps the database in memory.</param>
sealed class Database(string? folder) : IDisposable
{
    const string FileName = "server.db";
    const int ReadOnly = 8;
    const int Corrupt = 11;
    const int NotADatabase = 26;
    /// <summary>The byte of a database file that is 2 if a log belongs to it, else 1.</summary>
    const int WriteVersion = 18;

    readonly Lock gate = new();
    SqliteConnection? connection;
    SqliteTransaction? transaction;
    bool isDisposed;

    static Database() => DefaultTypeMap.MatchNamesWithUnderscores = true;

    /// <summary>Opened on first use. If the disk refuses, that use throws and the next one tries again.</summary>
    SqliteConnection Connection => connection ?? Open();

    /// <summary>Saves the first request the wait. A disk that refuses is only logged.</summary>
    public void OpenAhead()
    {
        try
        {
            lock (gate) _ = Connection;
        }
        catch (Exception e) when (e is SqliteException || DiskErrors.Is(e))
        {
            Log.Error(e, "The local server's database");
        }
    }

    /// <summary>A damaged file is put aside and a new one begun; the game then pushes its save again.</summary>
    SqliteConnection Open()
    {
        ObjectDisposedException.ThrowIf(isDisposed, this);
        if (folder == null) return Connect(":memory:");
        Directory.CreateDirectory(folder);
        string file = Path.Combine(folder, FileName);
        DeleteForeignLog(file);
        try
        {
            return Connect(file);
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NotADatabase)
        {
            Log.Error($"The local server's database is damaged and was put aside: {e.Message}");
            File.Move(file, file + ".damaged", overwrite: true);
            DeleteLog(file);
            return Connect(file);
        }
    }

    /// <summary>
    /// Earlier versions kept a log beside the database, which is still there if one was killed. SQLite would apply it also to a copy
    /// from another computer that has none.
    /// </summary>
    static void DeleteForeignLog(string file)
    {
        if (!File.Exists(file) || !File.Exists(file + "-wal")) return;
        using (var database = File.OpenRead(file))
        {
            database.Position = WriteVersion;
            if (database.ReadByte() != 1) return;
        }
        DeleteLog(file);
    }

    static void DeleteLog(string file)
    {
        File.Delete(file + "-wal");
        File.Delete(file + "-shm");
    }

    SqliteConnection Connect(string source)
    {
        connection = new(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString());
        try
        {
            connection.Open();
            // All that was saved is in the database file itself. A log beside it would stay there after a crash, and be applied to whatever
            // copy of the data folder is put over this one. This mode also leaves an empty journal, which the copy puts over a hot one.
            Execute("PRAGMA journal_mode = TRUNCATE");
            if (Find<string>("PRAGMA quick_check(1)") is var result and not "ok") throw new SqliteException(result, Corrupt);
            Schema.Upgrade(this);
            return connection;
        }
        catch
        {
            Disconnect();
            throw;
        }
    }

    void Disconnect()
    {
        connection?.Dispose();
        connection = null;
    }

    /// <summary>Transactions run one at a time, so services need no locks of their own.</summary>
    public T InTransaction<T>(Func<T> work)
    {
        lock (gate)
        {
            try
            {
                using var current = Connection.BeginTransaction();
                transaction = current;
                var result = work();
                current.Commit();
                return result;
            }
            catch (SqliteException e) when (e.SqliteErrorCode == ReadOnly)
            {
                // A connection to a write-protected file stays read-only after the protection is gone.
                Disconnect();
                throw;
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
    public int Execute(string sql, object? values = null) => Connection.Execute(sql, values, transaction);

    public List<T> Query<T>(string sql, object? values = null) => Connection.Query<T>(sql, values, transaction).AsList();

    /// <summary>The first row, or the type's default if there is none.</summary>
    public T? Find<T>(string sql, object? values = null) => Connection.QueryFirstOrDefault<T>(sql, values, transaction);

    public void Dispose()
    {
        lock (gate)
        {
            isDisposed = true;
            Disconnect();
        }
    }
}
