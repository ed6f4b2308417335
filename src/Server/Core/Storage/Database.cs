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
    private readonly Sql _sql;
    private readonly Task _working;

    private Database(Sql sql)
    {
        _sql = sql;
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
    /// Without it a damaged database is an error. With it that is put aside, under the name that it is told, and a new one begins.
    /// </param>
    /// <exception cref="IOException">It can't be used.</exception>
    public static Database Open(string dataFolder, Action<string>? onDamage = null)
    {
        PrivateFiles.CloseFolder(dataFolder);
        var path = Path.Combine(dataFolder, FileName);
        try
        {
            return new Database(Connect(path));
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NotADatabase && onDamage is not null)
        {
            var aside = $"{path}.{Guid.NewGuid():N}.broken";
            foreach (var ending in ((string[])["", "-wal", "-shm"]).Where(ending => File.Exists(path + ending)))
                File.Move(path + ending, aside + ending);
            onDamage(aside);
            return Open(dataFolder);
        }
        catch (SqliteException e)
        {
            throw new IOException($"{path}: {e.Message}", e);
        }
    }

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
    }

    private static Sql Connect(string path)
    {
        // SQLite gives its log files the rights of this one.
        if (!File.Exists(path))
            PrivateFiles.Open(path, FileMode.CreateNew).Dispose();

        var sql = new Sql(new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString()));
        try
        {
            sql.Execute($"PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON");
            Schema.Upgrade(sql);
            return sql;
        }
        catch
        {
            sql.Dispose();
            throw;
        }
    }

    private void Work()
    {
        var batch = new List<IWork>();
        while (_waiting.Reader.WaitToReadAsync().AsTask().GetAwaiter().GetResult())
        {
            while (batch.Count < LargestBatch && _waiting.Reader.TryRead(out var work))
                batch.Add(work);

            var failure = TryCommit(batch);
            batch.ForEach(work => work.End(failure));
            batch.Clear();
        }
    }

    private SqliteException? TryCommit(List<IWork> batch)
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
        catch (SqliteException e)
        {
            _sql.RollBack();
            return e;
        }
    }

    private sealed class WorkItem<T>(Func<Sql, T> work, Action<T>? committed) : TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously), IWork
    {
        private T _result = default!;
        private Exception? _failure;

        public bool Run(Sql sql)
        {
            try
            {
                _result = work(sql);
            }
            catch (Exception e)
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
