/*
 * Builds the metrics from their descriptions, connects those that depend on others, and passes on
 * frames, loads, dialogs and log lines to the ones concerned. Init comes first; from then on
 * BenchmarkingController calls Update once in each of its own updates. Frames feed the per-frame
 * metrics directly and are gathered into spans of at least a second for the per-second ones.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>
/// All metrics of a benchmark, and what tells them of the game. Until <see cref="Init"/>, as in every player's game, nothing is measured.
/// </summary>
public sealed class BenchmarkingMetrics
{
    /// <summary>
    /// These lists hold the same objects as Metrics, sorted by what they must be told. They are
    /// empty until Init, so earlier events reach nobody.
    /// </summary>
    private List<PerFrameBenchmarkMetric> _perFrameMetrics = [];
    private List<PerSecondBenchmarkMetric> _perSecondMetrics = [];
    private List<SceneSwitchTimeBenchmarkMetric> _sceneSwitchTimeMetrics = [];
    private List<LogsCountBenchmarkMetric> _logsCountMetrics = [];
    private DialogShowTimeBenchmarkMetric? _dialogShowTime;
    private float _totalTime;
    private bool _skipUpdateAfterSceneLoad;

    public List<BenchmarkMetric> Metrics { get; private set; } = [];

    /// <summary>The first of its kind.</summary>
    public StepTimeBenchmarkMetric? StepTimeMetric { get; private set; }

    /// <exception cref="InvalidDataException">A description doesn't say what to measure.</exception>
    public void Init(IEnumerable<BenchmarkMetricDescription> descriptions, GameManager game)
    {
        var metrics = descriptions.Select(description => BenchmarkMetricFactory.Create(description, game)).ToList();
        metrics.ForEach(static metric => metric.Reset());
        // A sum receives the whole list, so this must wait until all metrics are built.
        foreach (var sum in metrics.OfType<SumBenchmarkMetric>())
            sum.Init(metrics);
        var fps = metrics.OfType<FpsBenchmarkMetric>().FirstOrDefault();
        // The exception is thrown only if some metric reads the frame rate; a set without such
        // readers needs no "fps" metric.
        foreach (var reader in metrics.OfType<IFpsReader>())
            reader.Init(fps ?? throw new InvalidDataException("Metrics that judge the frame rate need one of the type \"fps\""));

        _perFrameMetrics = [.. metrics.OfType<PerFrameBenchmarkMetric>()];
        _perSecondMetrics = [.. metrics.OfType<PerSecondBenchmarkMetric>()];
        _sceneSwitchTimeMetrics = [.. metrics.OfType<SceneSwitchTimeBenchmarkMetric>()];
        _logsCountMetrics = [.. metrics.OfType<LogsCountBenchmarkMetric>()];
        _dialogShowTime = metrics.OfType<DialogShowTimeBenchmarkMetric>().FirstOrDefault();
        StepTimeMetric = metrics.OfType<StepTimeBenchmarkMetric>().FirstOrDefault();
        Metrics = metrics;
    }

    /// <summary>Neither the frames of a load nor the one after it say how the game runs.</summary>
    /// <param name="deltaTime">Seconds that the frame took.</param>
    public void Update(bool isLevelLoading, float deltaTime)
    {
        if (Metrics.Count == 0 || ShouldSkipUpdate(isLevelLoading))
            return;

        // Frames go first, so that per-second metrics read a frame rate that already takes this
        // frame into account.
        PerFrameUpdate(deltaTime);
        PerSecondUpdate(deltaTime);
    }

    public void OnSceneLoadStarted(bool isGlobalMap) => _sceneSwitchTimeMetrics.ForEach(metric => metric.OnSceneLoadStarted(isGlobalMap));

    public void OnSceneLoadFinished(bool isGlobalMap) => _sceneSwitchTimeMetrics.ForEach(metric => metric.OnSceneLoadFinished(isGlobalMap));

    public void OnDialogLoadStarted() => _dialogShowTime?.OnDialogLoadStarted();

    public void OnDialogLoadFinished() => _dialogShowTime?.OnDialogLoadFinished();

    /// <summary>
    /// The controller subscribes to the log only after Init, so the list is filled before the first
    /// line arrives.
    /// </summary>
    public void OnLogMessageReceived(LogType type) => _logsCountMetrics.ForEach(metric => metric.OnLogMessageReceived(type));

    public void Reset() => Metrics.ForEach(static metric => metric.Reset());

    private void PerFrameUpdate(float deltaTime) => _perFrameMetrics.ForEach(metric => metric.Update(deltaTime));

    private void PerSecondUpdate(float deltaTime)
    {
        _totalTime += deltaTime;
        // Time beyond the second isn't carried over: with frames of 0.4 s the third one reaches
        // 1.2, the metrics are given 1.2, and counting starts again at 0.
        if (_totalTime < 1)
            return;
        _perSecondMetrics.ForEach(metric => metric.Update(_totalTime));
        _totalTime = 0;
    }

    private bool ShouldSkipUpdate(bool isLevelLoading)
    {
        // The flag must be read before it is overwritten, as it still tells of the previous frame.
        // Two loading frames followed by two played ones give skip, skip, skip, measure.
        var skips = isLevelLoading || _skipUpdateAfterSceneLoad;
        _skipUpdateAfterSceneLoad = isLevelLoading;
        return skips;
    }
}
