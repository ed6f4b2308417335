using System.Collections;
using System.Diagnostics;
using Murvel.Client.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>
/// Runs a benchmark when a developer asks for one: starts its scenario, watches over it, writes what was measured and ends the game.
/// In a player's game it does nothing.
/// </summary>
public sealed class BenchmarkingController : ControllerBase
{
    /// <summary>A scenario that records nothing for so long hangs.</summary>
    private static readonly TimeSpan LongestSilence = TimeSpan.FromMinutes(5);

    private readonly Stopwatch _silence = new();
    private GameManager _manager = null!;
    private BenchmarkStarter? _starter;
    private BenchmarkingDescription? _description;
    private BenchmarkContext _context = null!;
    private BenchmarkLogger _logger = null!;
    private BenchmarkCsvSerializer _csvSerializer = null!;
    private int _records;

    // Both are told on other threads and in the middle of a frame.
    private volatile bool _hasFatalException;
    private volatile bool _hasLoadingHanged;

    public BenchmarkingMetrics Metrics { get; } = new();

    /// <summary>The game is here to be measured: nothing may ask the player or wait for them.</summary>
    public bool IsBenchmarkMode => _starter?.ScenarioId is not null;

    public BenchmarkScenario? CurrentScenario { get; private set; }

    /// <summary>Where the results of the run are.</summary>
    public string OutputFolder => _csvSerializer.Folder;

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

        _starter = starter;
        _description = new BenchmarkingDescription(starter.DescriptionFolder, Stage.Log);
        _context = new BenchmarkContext(manager);
        _context.OnLoadingHanged += () => _hasLoadingHanged = true;
        _logger = new BenchmarkLogger(Stage, starter.Report);
        Metrics.Init(_description.Metrics.Values, manager);
        Stage.Log.Written += HandleLogged;
        if (starter.ScenarioId is not null)
            _csvSerializer = new BenchmarkCsvSerializer(Path.Combine(Stage.Folders.Persistent, "Benchmarks"));
    }

    /// <summary>The game has been made from a profile, and its first location begins to load.</summary>
    public void LateInit()
    {
        if (IsBenchmarkMode && CurrentScenario is null && !IsFinished)
            StartScenario(_starter!.ScenarioId!);
    }

    public void StartScenario(string scenarioId)
    {
        var scenario = CurrentScenario = BenchmarkScenarioFactory.Create(_description!.Scenarios[scenarioId]);
        scenario.Init(_context, Metrics, _logger, _starter!.Verbose, _starter.Quality);
        scenario.OnFinished += HandleScenarioFinished;
        _silence.Restart();
        scenario.Start();
    }

    public void StopCurrentScenario()
    {
        CurrentScenario?.Stop();
        CurrentScenario = null;
    }

    protected override void OnUpdate()
    {
        if (_description is null)
            return;

        Metrics.Update(_context.IsLevelLoading, Stage.Time.RealDelta);
        if (CurrentScenario is not { } scenario)
            return;

        if (_records != scenario.Recorder.Records.Count)
            _silence.Restart();
        _records = scenario.Recorder.Records.Count;
        if (_hasFatalException)
            Fail(scenario, "Fatal exception");
        else if (_hasLoadingHanged)
            Fail(scenario, "Loading hanged");
        else if (_silence.Elapsed > LongestSilence)
            Fail(scenario, "Scenario hanged");
    }

    protected override void OnDestroy() => Stage.Log.Written -= HandleLogged;

    private void Fail(BenchmarkScenario scenario, string reason)
    {
        (_hasFatalException, _hasLoadingHanged) = (false, false);
        Failure = _logger.Reason = reason;
        scenario.Recorder.Record(reason);
        StopCurrentScenario();
    }

    private void HandleLogged(LogLevel level, string text, Exception? error)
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

    private void HandleScenarioFinished(BenchmarkScenario scenario)
    {
        (CurrentScenario, IsFinished) = (null, true);
        if (!IsBenchmarkMode)
            return;

        _csvSerializer.SerializeMeta(new BenchmarkMetaRecord(_manager, _description!.ReferenceBuildNumber), [scenario.Description]);
        _csvSerializer.SerializeScenario(scenario);
        _logger.Reason ??= "finished";
        JSONUtil.SaveJSON(new RawNode { [scenario.Description.Id] = scenario.Description.ToJson() }, Path.Combine(OutputFolder, "benchmark_scenarios.json"));
        _logger.WriteReport(OutputFolder);
        _logger.StartSendingLogs();
        Run(QuitOnceSent());
    }

    private IEnumerator QuitOnceSent()
    {
        yield return _logger.WaitForSendingLogs();
        _manager.Settings.Quit();
    }
}
