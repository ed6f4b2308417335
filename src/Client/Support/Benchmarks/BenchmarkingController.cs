using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Routines;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>
/// Runs a benchmark when a developer asks for one: starts its scenario, watches over it and writes what was measured. A game that was
/// started for that ends then. In a player's game it does nothing.
/// </summary>
public sealed class BenchmarkingController : ControllerBase
{
    private GameManager _manager = null!;
    private BenchmarkStarter? _starter;
    private BenchmarkingDescription? _description;
    private BenchmarkContext _context = null!;
    private BenchmarkLogger _logger = null!;
    private BenchmarkCsvSerializer? _csvSerializer;
    private BenchmarkMetaRecord _metaRecord = null!;

    // Both are told on other threads and in the middle of a frame.
    private volatile bool _hasFatalException;
    private volatile bool _hasLoadingHanged;

    public BenchmarkingMetrics Metrics { get; } = new();

    /// <summary>The game was started to be measured.</summary>
    public bool IsBenchmarkMode => _starter?.ScenarioId is not null;

    /// <summary>Nothing may ask the player or wait for them.</summary>
    public bool IsMeasuring => IsBenchmarkMode || CurrentScenario is not null;

    public BenchmarkScenario? CurrentScenario { get; private set; }

    /// <summary>What the files describe, by id.</summary>
    public IReadOnlyDictionary<string, BenchmarkScenarioDescription> Scenarios => _description?.Scenarios ?? [];

    /// <summary>Where the results of the run are; none while nothing is to be written.</summary>
    public string? OutputFolder => _csvSerializer?.Folder;

    /// <summary>Somebody receives reports.</summary>
    public bool SendsLogs => _starter?.Report.Receiver is not null;

    public bool IsSendingLogs => _logger.IsSendingLogs;

    /// <summary>The scenario has ended, well or not.</summary>
    public bool IsFinished { get; private set; }

    /// <summary>Why the scenario ended early, if it did.</summary>
    public string? Failure { get; private set; }

    /// <exception cref="InvalidDataException">The files describe no such benchmark.</exception>
    public void Init(GameManager manager)
    {
        _manager = manager;
        if (manager.Settings.Development.Benchmark is not { } starter)
            return;

        _description = new BenchmarkingDescription(starter.DescriptionFolder, Stage.Log);
        if (starter.ScenarioId is null && _description.StarterDescription is { IsActive: true } own)
            starter = starter with { ScenarioId = own.ScenarioId, Verbose = own.Verbose, Quality = own.Quality };
        _starter = starter;
        _context = new BenchmarkContext(manager);
        _context.OnLoadingHanged += () => _hasLoadingHanged = true;
        _logger = new BenchmarkLogger(Stage, starter.Report, ReadClientLogs);
        Metrics.Init(_description.Metrics.Values, manager);
        Stage.Log.Written += OnLogMessageReceived;
        if (starter.ScenarioId is not null)
            ResetCsvSerializer(enable: true);
    }

    /// <summary>The game has been made from a profile, and its first location begins to load.</summary>
    public void LateInit()
    {
        if (CurrentScenario is null && !IsFinished)
            TryStartBenchmarkMode();
    }

    /// <summary>Says whether results are written from now on. Those of the last run are removed.</summary>
    public void ResetCsvSerializer(bool enable) =>
        _csvSerializer = enable ? new BenchmarkCsvSerializer(_starter!.ResultsFolder ?? Path.Combine(Stage.Folders.Persistent, "Benchmarks")) : null;

    /// <summary>Runs a scenario in a game that somebody plays.</summary>
    /// <param name="reason">For the report.</param>
    /// <param name="quality">A level of the graphics; below 0 the description says which.</param>
    /// <exception cref="InvalidDataException">There is no such scenario.</exception>
    public void CheatStartScenario(BenchmarkScenarioDescription description, bool verbose, string reason, int quality)
    {
        StopCurrentScenario();
        _logger.Reason = reason;
        StartScenario(description, verbose, quality);
    }

    public void StopCurrentScenario()
    {
        CurrentScenario?.Stop();
        CurrentScenario = null;
    }

    /// <summary>Sends a picture of the game and its log to whoever receives reports.</summary>
    public void SendLogsToSlack(string reason)
    {
        if (_logger.IsSendingLogs)
        {
            Stage.Log.Info("Logger is busy now");
            return;
        }

        _logger.Reason = reason;
        _logger.CreateScreenshot();
        Run(SendLogs());
    }

    protected override void OnUpdate()
    {
        if (_description is null)
            return;

        _logger.Update();

        Metrics.Update(_context.IsLevelLoading, Stage.Time.RealDelta);
        if (CurrentScenario is not { } scenario)
            return;

        var (hasFatalException, hasLoadingHanged) = (_hasFatalException, _hasLoadingHanged);
        if (hasFatalException)
            Fail(scenario, "Fatal exception");
        if (!hasLoadingHanged)
            return;

        // Whoever counts exceptions counts this too.
        Metrics.OnLogMessageReceived(LogType.Exception);
        if (!hasFatalException)
            Fail(scenario, "Loading hanged");
    }

    protected override void OnDestroy() => Stage.Log.Written -= OnLogMessageReceived;

    private void TryStartBenchmarkMode()
    {
        if (!IsBenchmarkMode)
            return;

        // What the scenario does to the progress is gone with the next start.
        Stage.Preferences.Set(GameManager.ResetProgressKey, 1);
        Stage.Preferences.Save();
        StartScenario(_description!.Scenarios[_starter!.ScenarioId!], _starter.Verbose, _starter.Quality);
    }

    private void StartScenario(BenchmarkScenarioDescription description, bool verbose, int quality)
    {
        var scenario = BenchmarkScenarioFactory.Create(description);
        (CurrentScenario, IsFinished, Failure) = (scenario, false, null);
        (_hasFatalException, _hasLoadingHanged) = (false, false);
        scenario.Init(_context, Metrics, _logger, verbose, quality);
        scenario.OnFinished += OnScenarioFinished;
        _metaRecord = new BenchmarkMetaRecord(_manager, _description!.ReferenceBuildNumber);
        scenario.Start();
    }

    private void Fail(BenchmarkScenario scenario, string reason)
    {
        (_hasFatalException, _hasLoadingHanged) = (false, false);
        Failure = _logger.Reason = reason;
        scenario.Recorder.Record(reason);
        StopCurrentScenario();
    }

    private void OnLogMessageReceived(LogLevel level, string text, Exception? error)
    {
        var type = level switch
        {
            LogLevel.Error => error is null ? LogType.Error : LogType.Exception,
            LogLevel.Warning => LogType.Warning,
            _ => LogType.Log,
        };
        Metrics.OnLogMessageReceived(type);
        _logger.CollectLog(text, error?.ToString() ?? "", type);
        if (type == LogType.Exception)
            _hasFatalException = true;
    }

    private void OnScenarioFinished(BenchmarkScenario scenario)
    {
        (CurrentScenario, IsFinished) = (null, true);
        if (_csvSerializer is not null)
        {
            _csvSerializer.SerializeMeta(_metaRecord, [scenario.Description]);
            _csvSerializer.SerializeScenario(scenario);
            JSONUtil.SaveJSON(
                new RawNode { [scenario.Description.Id] = scenario.Description.ToJson() }, Path.Combine(_csvSerializer.Folder, "benchmark_scenarios.json"));
        }

        Run(Report());
    }

    private IEnumerator Report()
    {
        _logger.Reason ??= "finished";
        yield return SendLogs();
        if (IsBenchmarkMode)
            _manager.Settings.Quit();
    }

    private IEnumerator SendLogs()
    {
        // The last picture is still to be drawn.
        yield return Wait.FrameEnd;
        if (OutputFolder is { } folder)
            _logger.WriteReport(folder);
        _manager.FlushLogs();
        _logger.StartSendingLogs();
        yield return _logger.WaitForSendingLogs();
    }

    private Dictionary<string, byte[]> ReadClientLogs() => ReportAttachments.Collect(
        saves: null, Stage.Folders.Persistent, [_manager.PlayerAuth, _manager.SessionToken], error => Stage.Log.Exception(error));
}
