using System.Data;
using Microsoft.Data.Sqlite;

namespace Murvel.Server.Core;

/// <summary>
/// Statements on the database, written as interpolated strings. What stands in braces is sent as a parameter and can never change
/// the statement.
/// </summary>
public sealed class Sql : IDisposable
{
    private readonly SqliteConnection _connection;

    /// <summary>Prepared once for each text in the code.</summary>
    private readonly Dictionary<string, SqliteCommand> _statements = [];

    internal bool IsOpen => _connection.State == ConnectionState.Open;

    internal Sql(SqliteConnection connection)
    {
        _connection = connection;
        connection.Open();
    }

    /// <returns>The number of rows that changed.</returns>
    public int Execute(FormattableString statement) => Prepare(statement).ExecuteNonQuery();

    public List<T> Query<T>(FormattableString statement, Func<SqliteDataReader, T> read)
    {
        using var reader = Prepare(statement).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    /// <summary>The first column of the first row; the default if there is none or it holds NULL.</summary>
    public T? Value<T>(FormattableString statement) =>
        Query(statement, row => row.IsDBNull(0) ? default : row.GetFieldValue<T>(0)).FirstOrDefault();

    public void Dispose()
    {
        foreach (var statement in _statements.Values)
            statement.Dispose();
        _connection.Dispose();
    }

    /// <summary>SQLite opens a file that it can't write, and says so only later. This writes what is there already.</summary>
    internal void ProveWritable() => RunScript($"PRAGMA user_version = {Value<int>($"PRAGMA user_version")}");

    /// <summary>Runs statements that come with the program.</summary>
    internal void RunScript(string script)
    {
        using var command = _connection.CreateCommand();
        command.CommandText = script;
        command.ExecuteNonQuery();
    }

    /// <summary>After some failures SQLite has rolled back by itself, and a damaged database can't.</summary>
    internal void TryRollBack()
    {
        try
        {
            if (IsOpen && SQLitePCL.raw.sqlite3_get_autocommit(_connection.Handle) == 0)
                RunScript("ROLLBACK");
        }
        catch (SqliteException)
        {
            // The next transaction fails, too.
        }
    }

    private SqliteCommand Prepare(FormattableString statement)
    {
        if (!_statements.TryGetValue(statement.Format, out var command))
        {
            var names = Enumerable.Range(0, statement.ArgumentCount).Select(index => $"$p{index}").ToArray();
            _statements.Add(statement.Format, command = _connection.CreateCommand());
            command.CommandText = string.Format(statement.Format, [.. names]);
            command.Parameters.AddRange(names.Select(name => new SqliteParameter { ParameterName = name }));
        }

        for (var i = 0; i < statement.ArgumentCount; i++)
        {
            command.Parameters[i].ResetSqliteType();
            command.Parameters[i].Value = statement.GetArgument(i) ?? DBNull.Value;
        }

        return command;
    }
}
