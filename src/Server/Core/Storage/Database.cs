using System.Threading.Channels;
using Microsoft.Data.Sqlite;
using Murvel.Shared.Storage;

namespace Murvel.Server.Core;

/// <summary>
/// The server's one database. Each piece of work is a transaction: all of it happens or none, nothing else happens in between,
/// and its task ends when it is on the disk. Work that waits at the same time shares one write to the disk.
/// </summary>
public sealed class Database : IAsyncDisposable
{
    private const string FileName = "server.db";
    private const int LargestBatch = 256;

    // What SQLite says of a file that is damaged, or no database at all.
    private const int Corrupt = 11;
    private const int NotADatabase = 26;

    private readonly Channel<IWork> _waiting = Channel.CreateUnbounded<IWork>(new UnboundedChannelOptions { SingleReader = true });
    private readonly IDisposable _folderLock;
    private readonly DatabaseHealer? _healer;
    private readonly Action<string> _log;
    private readonly Task _working;
    private Sql _sql;
    private bool _hasNamedDamage;

    private Database(Sql sql, IDisposable folderLock, DatabaseHealer? healer, Action<string> log)
    {
        (_sql, _folderLock, _healer, _log) = (sql, folderLock, healer, log);
        _working = Task.Factory.StartNew(Work, TaskCreationOptions.LongRunning);
    }

    private interface IWork
    {
        /// <returns>False if it failed, and has to be undone.</returns>
        bool Run(Sql sql);

        /// <param name="failure">Why nothing of the batch was stored.</param>
        void End(Exception? failure);
    }

    /// <summary>Creates the database or brings it up to date.</summary>
    /// <param name="onDamage">
    /// Without it a damaged or missing database is an error. With it a damaged one is put aside, under the name that it is told, and the last
    /// copy takes its place, or else a new one.
    /// </param>
    /// <param name="log">Is told what is damaged when work meets it.</param>
    /// <exception cref="IOException">It can't be used.</exception>
    public static Database Open(string dataFolder, Action<string>? onDamage = null, Action<string>? log = null)
    {
        log ??= static _ => { };
        PrivateFiles.CreateFolder(dataFolder);
        var folderLock = DataFolderLock.Take(dataFolder);
        var path = Path.Combine(dataFolder, FileName);
        try
        {
            if (onDamage is not null)
            {
                var healer = new DatabaseHealer(path, onDamage);
                return new Database(healer.Connect(), folderLock, healer, log);
            }

            if (new FileInfo(path) is not { Exists: true, Length: > 0 } && PlayerFolder.HasPlayersOfDatabase(dataFolder))
                throw new IOException($"{path} is gone or empty, though there are players. Restore it from a backup, or move them away.");
            return new Database(Connect(path), folderLock, null, log);
        }
        catch (SqliteException e)
        {
            folderLock.Dispose();
            throw new IOException($"{path}: {e.Message}", e);
        }
        catch
        {
            folderLock.Dispose();
            throw;
        }
    }

    public static bool IsDamage(Exception e) => e is SqliteException { SqliteErrorCode: Corrupt or NotADatabase };

    /// <param name="work">Runs on the database's thread, so it must not wait for anything. An exception undoes it.</param>
    /// <param name="committed">Runs there as well, once the work is on the disk, and in the order of the transactions.</param>
    public Task<T> RunAsync<T>(Func<Sql, T> work, Action<T>? committed = null)
    {
        var item = new WorkItem<T>(work, committed);
        ObjectDisposedException.ThrowIf(!_waiting.Writer.TryWrite(item), this);
        return item.Task;
    }

    /// <inheritdoc cref="RunAsync{T}"/>
    public Task RunAsync(Action<Sql> work) => RunAsync(sql =>
    {
        work(sql);
        return true;
    });

    public async ValueTask DisposeAsync()
    {
        _waiting.Writer.TryComplete();
        await _working;
        _sql.Dispose();
        _folderLock.Dispose();
    }

    /// <exception cref="SqliteException">It is damaged, or can't be written.</exception>
    internal static Sql Connect(string path)
    {
        // SQLite gives its log files the rights of this one.
        if (!File.Exists(path))
            PrivateFiles.Open(path, FileMode.CreateNew).Dispose();

        var sql = new Sql(new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString()));
        try
        {
            sql.Execute($"PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON");
            Check(sql);
            Schema.Upgrade(sql);
            sql.ProveWritable();
            return sql;
        }
        catch
        {
            sql.Dispose();
            throw;
        }
    }

    /// <exception cref="SqliteException">Some of its pages are damaged.</exception>
    internal static void Check(Sql sql)
    {
        if (sql.Value<string>($"PRAGMA quick_check(1)") is not "ok" and var damage)
            throw new SqliteException(damage, Corrupt);
    }

    private void Work()
    {
        var batch = new List<IWork>();
        while (_waiting.Reader.WaitToReadAsync().AsTask().GetAwaiter().GetResult())
        {
            while (batch.Count < LargestBatch && _waiting.Reader.TryRead(out var work))
                batch.Add(work);

            var failure = TryCommit(batch);
            if (failure is not null)
                Heal(failure);
            if (failure is null || batch.Count == 1)
                batch.ForEach(work => work.End(failure));
            else
                batch.ForEach(RunAlone);
            batch.Clear();
            _healer?.CopyNowAndThen(_sql);
        }

        _healer?.Copy(_sql);
    }

    /// <summary>What met a damaged page must not take along the work of others that only came at the same time.</summary>
    private void RunAlone(IWork work)
    {
        var failure = TryCommit([work]);
        if (failure is not null)
            Heal(failure);
        work.End(failure);
    }

    /// <summary>This thread must not end: all players' work waits for it. What can't be healed now is met again by the next work.</summary>
    private void Heal(Exception failure)
    {
        try
        {
            if (_healer is not null)
                _sql = _healer.HealIfDamaged(_sql);
            else if (IsDamage(failure) && !_hasNamedDamage)
                NameDamage();
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            // A full disk, or one that is gone.
        }
    }

    /// <summary>Once: a large database takes seconds to look through, and everybody waits.</summary>
    private void NameDamage()
    {
        _hasNamedDamage = true;
        _log($"the database is damaged, restore it from a backup: {_sql.Value<string>($"PRAGMA quick_check(1)")}");
    }

    private Exception? TryCommit(List<IWork> batch)
    {
        try
        {
            _sql.Execute($"BEGIN");
            foreach (var work in batch)
            {
                _sql.Execute($"SAVEPOINT work");
                if (!work.Run(_sql))
                    _sql.Execute($"ROLLBACK TO work");
                _sql.Execute($"RELEASE work");
            }

            _sql.Execute($"COMMIT");
            return null;
        }
        catch (Exception e)
        {
            _sql.TryRollBack();
            return e;
        }
    }

    private sealed class WorkItem<T>(Func<Sql, T> work, Action<T>? committed) : TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously), IWork
    {
        private T _result = default!;
        private Exception? _failure;

        public bool Run(Sql sql)
        {
            _failure = null; // Of an earlier try.
            try
            {
                _result = work(sql);
            }
            catch (Exception e) when (!IsDamage(e))
            {
                _failure = e;
            }

            return _failure is null;
        }

        public void End(Exception? failure)
        {
            if ((failure ?? _failure) is { } reason)
            {
                SetException(reason);
                return;
            }

            try
            {
                committed?.Invoke(_result);
                SetResult(_result);
            }
            catch (Exception e)
            {
                SetException(e);
            }
        }
    }
}
