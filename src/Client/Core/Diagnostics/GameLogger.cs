/*
 * Takes each line that the game's Log raises through Written and writes it with log4net. Opening
 * the files runs on a background task, so OnStageLog and Write put lines into the queue _early,
 * and WriteEarly empties it into the files once that task is done. The queue is also the lock that
 * keeps the lines in order between threads. Flushing and disposing wait for the opening, then
 * empty the queue first. Memory readings go to the same log and, as metadata, to _facts.
 */
using System.Diagnostics;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Diagnostics;
using log4net;
using log4net.Appender;
using log4net.Core;
using log4net.Filter;
using log4net.Layout;
using log4net.Repository.Hierarchy;

namespace Murvel.Client.Core;

/// <summary>Writes all that the game reports into two files of its data folder: everything, and the errors alone.</summary>
public sealed class GameLogger : IDisposable
{
    /// <summary>Milliseconds.</summary>
    private const int FlushTimeout = 3000;

    /// <summary>Milliseconds for which one reading of the memory is enough.</summary>
    private const long LowMemoryPeriod = 15_000;

    private readonly Stopwatch _lowMemoryLogged = new();
    private readonly Log _log;
    private readonly GameCrashReporting _facts;
    private readonly MemoryCounters _memory = new();
    private readonly LogSettings _settings;
    private readonly Task<ILogger> _opening;

    /// <summary>Lines that aren't in the file yet.</summary>
    private readonly Queue<LoggingEventData> _early = new();

    public GameLogger(Log log, string folder, GameCrashReporting facts, LogSettings settings)
    {
        (_log, _facts, _settings) = (log, facts, settings);
        log.IsEnabled = settings.Enabled;
        if (settings.SystemConsole)
            Console.SetOut(new ConsoleLog(log)); // Which locks it: any thread may write.
        _opening = Task.Run(() => Open(folder));
        // Writes the waiting lines even if no further line comes to set it off.
        _opening.ContinueWith(opening => WriteEarly(opening.Result), TaskContinuationOptions.OnlyOnRanToCompletion);
        // Comes last, because Write reads _opening as soon as a line arrives.
        log.Written += OnStageLog;
    }

    public void LogMemoryProfilerDiagnostics(string title)
    {
        if (!_settings.Memory)
            return;

        // Both texts hold what the last Tick found, so it must run first. The changes in them
        // count from the previous call of this method.
        _memory.Tick();
        _log.Info($"Memory \"{title}\":\n{_memory.ManagedHeap}, {_memory.ProcessHeap}");
        _facts.SetUserMetadata("brk_memory_managed_heap", _memory.ManagedHeap);
        _facts.SetUserMetadata("brk_memory_process_heap", _memory.ProcessHeap);
    }

    /// <summary>
    /// The first call reads the memory. Another within 15 000 ms writes the title alone, and one at
    /// 15 001 ms reads again and restarts the period.
    /// </summary>
    public void LogLowMemory()
    {
        const string title = "Application: LowMemory";
        if (_lowMemoryLogged is { IsRunning: true, ElapsedMilliseconds: <= LowMemoryPeriod })
        {
            _log.Warning(title);
            return;
        }

        _lowMemoryLogged.Restart();
        LogMemoryProfilerDiagnostics(title);
    }

    public void FlushAllLogs()
    {
        try
        {
            WriteEarly(_opening.Result);
            foreach (var appender in _opening.Result.Repository!.GetAppenders().OfType<IFlushable>())
                appender.Flush(FlushTimeout);
        }
        catch (Exception e)
        {
            _log.Exception(e);
        }
    }

    public void Dispose()
    {
        // Detached first, so that no new line reaches the files after Shutdown closes them.
        _log.Written -= OnStageLog;
        WriteEarly(_opening.Result);
        _opening.Result.Repository!.Shutdown();
    }

    /// <summary>The library takes long to begin with. Until then the lines wait.</summary>
    private static ILogger Open(string folder)
    {
        // A new name for each logger, as log4net refuses to create a second repository of the same
        // name.
        var repository = (Hierarchy)LogManager.CreateRepository(Guid.NewGuid().ToString());
        var layout = new PatternLayout("%date %-5level %logger - %message%newline");
        repository.Root.AddAppender(CreateMain(folder, layout));
        repository.Root.AddAppender(CreateErrors(folder, layout));
        repository.Root.Level = Level.All;
        repository.Configured = true;
        return repository.GetLogger("Murvel");
    }

    /// <summary>
    /// Rolls once, when it is activated, so each run starts a new file and up to five older ones
    /// stay.
    /// </summary>
    private static RollingFileAppender CreateMain(string folder, ILayout layout) => Activate(new RollingFileAppender
    {
        File = folder + "/output_log4net.txt",
        Layout = layout,
        LockingModel = new FileAppender.MinimalLock(),
        RollingStyle = RollingFileAppender.RollingMode.Once,
        MaxSizeRollBackups = 5,
        StaticLogFileName = true,
    });

    private static RollingFileAppender CreateErrors(string folder, ILayout layout)
    {
        var appender = new RollingFileAppender
        {
            File = folder + "/output_log4net_e.txt",
            Layout = layout,
            LockingModel = new FileAppender.MinimalLock(),
            RollingStyle = RollingFileAppender.RollingMode.Size,
            MaximumFileSize = "1MB",
            MaxSizeRollBackups = 1,
            StaticLogFileName = true,
        };
        // Denies what lies outside Error to Fatal by itself, so the chain needs no last filter
        // that denies the rest.
        appender.AddFilter(new LevelRangeFilter { LevelMin = Level.Error, LevelMax = Level.Fatal });
        return Activate(appender);
    }

    private static RollingFileAppender Activate(RollingFileAppender appender)
    {
        appender.ActivateOptions();
        return appender;
    }

    private void OnStageLog(LogLevel level, string text, Exception? error) => Write(
        level switch
        {
            LogLevel.Info => Level.Info,
            LogLevel.Warning => Level.Warn,
            _ => Level.Error,
        },
        text,
        error);

    /// <summary>
    /// An exception makes the line Fatal whatever its level was, so even a warning that carries one
    /// lands in the errors file.
    /// </summary>
    private void Write(Level level, string text, Exception? error)
    {
        if (error is not null)
            (level, text) = (Level.Fatal, $"{text}\n{error}");
        else if (level == Level.Error)
            text += "\n" + new StackTrace(skipFrames: 3);
        // Queued before the look at _opening: the other way round, the opening could end in
        // between and the line would wait for the next one. The time is taken here, so lines that
        // waited keep their own.
        lock (_early)
            _early.Enqueue(new LoggingEventData { LoggerName = "Murvel", Level = level, Message = text, TimeStampUtc = DateTime.UtcNow });
        if (_opening.IsCompleted)
            WriteEarly(_opening.Result);
    }

    private void WriteEarly(ILogger file)
    {
        lock (_early)
        {
            while (_early.TryDequeue(out var line))
                file.Log(new LoggingEvent(line));
        }
    }
}
