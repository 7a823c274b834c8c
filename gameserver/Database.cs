/*
 * Keeps one SQLite connection, opened at the first transaction or by OpenOrRefuse, and runs each
 * piece of work under a lock and in a transaction. Execute, List, Has and FindText take no lock of
 * their own, so work calls them from inside InTransaction. A file that proves damaged stops a
 * shared server at its start; otherwise it is set aside and a new one begun, or a database in
 * memory if that fails as well. Connect checks and prepares the connection, and leaves none behind
 * when it throws.
 */
using System.Data;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;

namespace Brindlecourt.Server;

/// <summary>The server's one SQLite file. Calls take turns at it. Statements name their values ?1, ?2 and so on.</summary>
internal sealed class Database(ServerSettings settings) : IDisposable
{
    /// <summary>
    /// SQLite's primary result codes, as SqliteErrorCode gives them. Connect and RequireAllColumns
    /// also throw CorruptError themselves, so that their findings take the same way as damage that
    /// SQLite reports.
    /// </summary>
    private const int BusyError = 5;
    private const int CorruptError = 11;
    private const int FullError = 13;
    private const int NotADatabaseError = 26;

    /// <summary>
    /// Runs at each connect, hence IF NOT EXISTS throughout. Deleting a row of players also deletes
    /// what the other tables hold under that player; deleted_players has no reference and keeps its
    /// id.
    /// </summary>
    private const string Schema = """
        CREATE TABLE IF NOT EXISTS server (cookie_key TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS deleted_players (id INTEGER PRIMARY KEY);
        CREATE TABLE IF NOT EXISTS players (
            id INTEGER PRIMARY KEY, password_hash TEXT NOT NULL, name TEXT NOT NULL DEFAULT '',
            icon INTEGER NOT NULL DEFAULT 0, frame_until INTEGER NOT NULL DEFAULT 0, code_hash TEXT);
        CREATE TABLE IF NOT EXISTS backups (
            player INTEGER PRIMARY KEY REFERENCES players ON DELETE CASCADE, data TEXT NOT NULL, version INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS event_scores (
            player INTEGER REFERENCES players ON DELETE CASCADE, event INTEGER, score INTEGER NOT NULL,
            league INTEGER NOT NULL DEFAULT 0, group_id INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (player, event));
        CREATE INDEX IF NOT EXISTS event_groups ON event_scores (event, league, group_id);
        CREATE TABLE IF NOT EXISTS extra_scores (
            player INTEGER REFERENCES players ON DELETE CASCADE, event INTEGER, score INTEGER NOT NULL, PRIMARY KEY (player, event));
        CREATE INDEX IF NOT EXISTS extra_best ON extra_scores (event, score);
        CREATE TABLE IF NOT EXISTS orders (player INTEGER REFERENCES players ON DELETE CASCADE, id TEXT, PRIMARY KEY (player, id));
        CREATE TABLE IF NOT EXISTS corrections (
            player INTEGER REFERENCES players ON DELETE CASCADE, id INTEGER, data_key TEXT NOT NULL,
            is_done INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (player, id));
        """;

    private readonly string _path = Path.Combine(settings.DataFolder, "players.db");
    private readonly string _pathOfDamaged = Path.Combine(settings.DataFolder, "players.db.damaged");
    private readonly Lock _turn = new();
    private SqliteConnection? _connection;
    private bool _isDisposed;

    /// <summary>A shared server should not start at all, rather than fail at each call.</summary>
    public void OpenOrRefuse()
    {
        try
        {
            Open();
        }
        catch (Exception exception) when (exception is SqliteException or IOException or UnauthorizedAccessException)
        {
            throw new ServerStartException($"Cannot use {_path}: {exception.Message}", exception);
        }
    }

    /// <summary>All of the work is written, or none of it when it throws.</summary>
    public T InTransaction<T>(Func<T> work)
    {
        // The work must not call InTransaction again: the lock would let the same thread in, but
        // the connection refuses a second transaction.
        lock (_turn)
        {
            ObjectDisposedException.ThrowIf(_isDisposed, this);
            try
            {
                return Transact(work);
            }
            catch (SqliteException exception) when (!settings.IsShared && exception.SqliteErrorCode is CorruptError or NotADatabaseError)
            {
                // The first attempt came to no commit, and work now runs a second time from its
                // start on the new database, so it must bear being repeated.
                BeginAnew(exception);
                return Transact(work);
            }
            catch (SqliteException exception) when (exception.SqliteErrorCode == FullError)
            {
                settings.Report($"There is no room for {_path}.");
                throw ApiFailure.DiskFull;
            }
        }
    }

    public void Execute(string sql, params object?[] values)
    {
        using var command = MakeCommand(sql, values);
        command.ExecuteNonQuery();
    }

    /// <summary>
    /// Reads all rows before returning, so the reader is closed when the caller runs its next
    /// statement. The readRow function has to take its values out at once.
    /// </summary>
    public List<T> List<T>(string sql, Func<SqliteDataReader, T> readRow, params object?[] values)
    {
        using var command = MakeCommand(sql, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
        {
            rows.Add(readRow(reader));
        }

        return rows;
    }

    public bool Has(string sql, params object?[] values) => List(sql, static _ => true, values).Count > 0;

    /// <summary>The first column of the first row.</summary>
    public string? FindText(string sql, params object?[] values) =>
        List(sql, static row => row.IsDBNull(0) ? null : row.GetString(0), values).FirstOrDefault();

    /// <summary>Whoever is deleted may still be in the file that was set aside.</summary>
    public void DeleteDamaged()
    {
        if (File.Exists(_pathOfDamaged))
        {
            File.Delete(_pathOfDamaged);
        }
    }

    public void Dispose()
    {
        // Waits for work that is running; whatever comes later gets an ObjectDisposedException.
        lock (_turn)
        {
            _isDisposed = true;
            Close();
        }
    }

    private T Transact<T>(Func<T> work)
    {
        if (_connection is null)
        {
            Open();
        }

        // Disposed without Commit, the transaction rolls back; that is how an exception in work
        // undoes its statements.
        using var transaction = _connection!.BeginTransaction();
        var result = work();
        transaction.Commit();
        return result;
    }

    private void Open()
    {
        try
        {
            OpenFile();
        }
        catch (Exception exception) when (!settings.IsShared && IsDamage(exception))
        {
            BeginAnew(exception);
        }
    }

    /// <summary>Progress lives in the save file, and the next login makes the player again: a lost database keeps nobody from playing.</summary>
    private void BeginAnew(Exception damage)
    {
        settings.Report($"Cannot use {_path}: {damage.Message} It is set aside and begun anew.");
        Close();
        try
        {
            File.Move(_path, _pathOfDamaged, overwrite: true);
            OpenFile();
        }
        catch (Exception exception) when (IsDamage(exception))
        {
            settings.Report($"That failed too, and the server goes on in memory: {exception.Message}");
            Connect(":memory:");
        }
    }

    private void OpenFile()
    {
        Directory.CreateDirectory(settings.DataFolder);
        Connect(_path);
    }

    private void Connect(string path)
    {
        // SQLite may leave foreign keys off unless asked, and without them ON DELETE CASCADE does
        // nothing. Without pooling, Close really releases the file, which BeginAnew needs before
        // it moves it.
        var options = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, ForeignKeys = true };
        _connection = new SqliteConnection(options.ToString());
        try
        {
            _connection.Open();
            if (path == _path && !OperatingSystem.IsWindows())
            {
                File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite);
            }

            Execute("PRAGMA secure_delete = ON");
            // Answers the single row ok for a sound file, otherwise the first problem found.
            if (FindText("PRAGMA quick_check(1)") != "ok")
            {
                throw new SqliteException("The file is damaged.", CorruptError);
            }

            using var transaction = _connection.BeginTransaction();
            Execute(Schema);
            RequireAllColumns();
            // Adds the key only while the table is empty, so the key outlives restarts: 64 hex
            // digits, from 32 random bytes.
            Execute("INSERT INTO server SELECT ?1 WHERE NOT EXISTS (SELECT 1 FROM server)", RandomNumberGenerator.GetHexString(64));
            transaction.Commit();
        }
        catch
        {
            // Back to null, so that the next Transact opens anew rather than using a half-prepared
            // connection.
            Close();
            throw;
        }
    }

    /// <summary>The schema adds no column to a table that is there already.</summary>
    private void RequireAllColumns()
    {
        // Builds the current schema in memory and looks for table.column names that the opened
        // database lacks. With no icon in players, the message names players.icon. Types are not
        // compared, and extra columns are allowed.
        using var fresh = new SqliteConnection("Data Source=:memory:");
        fresh.Open();
        using var schema = fresh.CreateCommand();
        schema.CommandText = Schema;
        schema.ExecuteNonQuery();
        if (ReadColumns(fresh).Except(ReadColumns(_connection!)).FirstOrDefault() is { } missing)
        {
            throw new SqliteException($"It is older than this server and lacks the column {missing}.", CorruptError);
        }
    }

    private static List<string> ReadColumns(SqliteConnection connection)
    {
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT t.name || '.' || c.name FROM sqlite_schema t JOIN pragma_table_info(t.name) c";
        using var reader = command.ExecuteReader();
        return [.. reader.Cast<IDataRecord>().Select(static row => row.GetString(0))];
    }

    /// <summary>A full disk, or a file that somebody else uses, heals by itself.</summary>
    private static bool IsDamage(Exception exception) =>
        exception is IOException or UnauthorizedAccessException or SqliteException { SqliteErrorCode: not (BusyError or FullError) };

    private void Close()
    {
        _connection?.Dispose();
        _connection = null;
    }

    private SqliteCommand MakeCommand(string sql, object?[] values)
    {
        // CreateCommand also hands over the connection's open transaction, without which the
        // command would be refused.
        var command = _connection!.CreateCommand();
        command.CommandText = sql;
        foreach (var (index, value) in values.Index())
        {
            // SQLite counts parameters from 1, the index from 0: for the values 7 and null, ?1 is
            // 7 and ?2 is NULL. A plain null would make the command throw, hence DBNull.
            command.Parameters.AddWithValue($"?{index + 1}", value ?? DBNull.Value);
        }

        return command;
    }
}
