using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Murvel.Shared.Storage;

namespace Murvel.Server.Core;

/// <summary>
/// Looks after the database of a server on a player's computer, where nobody makes backups: it keeps a copy, which takes the place of a
/// damaged database. All this runs on the database's thread.
/// </summary>
/// <param name="onDamage">Is told where the damaged one is now.</param>
public sealed class DatabaseHealer(string path, Action<string> onDamage)
{
    /// <summary>So much gold may be lost; a player's database is copied within milliseconds.</summary>
    private static readonly TimeSpan Period = TimeSpan.FromMinutes(1);

    private static readonly string[] Endings = ["", "-wal", "-shm"];

    private readonly string _copy = path + ".copy";
    private long _lastCopy = Stopwatch.GetTimestamp();
    private int _copiedChanges = -1;

    /// <exception cref="SqliteException">It can't be used, though it isn't damaged.</exception>
    public Sql Connect()
    {
        if (new FileInfo(path) is not { Exists: true, Length: > 0 })
            Restore();
        try
        {
            return Database.Connect(path);
        }
        catch (SqliteException e) when (Database.IsDamage(e))
        {
            PutAside();
            Restore();
        }

        try
        {
            return Database.Connect(path);
        }
        catch (SqliteException e) when (Database.IsDamage(e))
        {
            PutAside(); // The copy is no better.
            return Database.Connect(path);
        }
    }

    /// <summary>Some work has failed. That may have other reasons than damage.</summary>
    public Sql HealIfDamaged(Sql sql)
    {
        if (sql.IsOpen && Check(sql) is null)
            return sql;
        sql.Dispose();
        return Connect();
    }

    public void CopyNowAndThen(Sql sql)
    {
        if (Stopwatch.GetElapsedTime(_lastCopy) > Period)
            Copy(sql);
    }

    public void Copy(Sql sql)
    {
        _lastCopy = Stopwatch.GetTimestamp();
        var changes = sql.Value<int>($"SELECT total_changes()");
        if (changes == _copiedChanges)
            return;
        var next = _copy + ".new";
        try
        {
            PrivateFiles.Open(next, FileMode.Create).Dispose(); // SQLite takes an empty file, and leaves it as closed as it is.
            sql.Execute($"VACUUM INTO {next}");
            AtomicFile.Replace(next, _copy);
            _copiedChanges = changes;
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            File.Delete(next); // A full disk, mostly. The earlier copy stays.
        }
    }

    private static SqliteException? Check(Sql sql)
    {
        try
        {
            Database.Check(sql);
            return null;
        }
        catch (SqliteException e)
        {
            return e;
        }
    }

    private void PutAside()
    {
        var aside = $"{path}.{Guid.NewGuid():N}.broken";
        foreach (var ending in Endings.Where(ending => File.Exists(path + ending)))
            File.Move(path + ending, aside + ending);
        onDamage(aside);
    }

    private void Restore()
    {
        if (!File.Exists(_copy))
            return;
        Array.ForEach(Endings, ending => File.Delete(path + ending));
        File.Copy(_copy, path);
    }
}
