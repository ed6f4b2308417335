using System.Collections;
using Murvel.Model.Core;
using Murvel.Platform.Routines;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>A running scenario: its steps once for each level of the graphics, with records of what was measured.</summary>
[TypeFamily(typeof(BenchmarkScenarioDescription))]
public abstract class BenchmarkScenario(BenchmarkScenarioDescription description)
{
    private BenchmarkingMetrics _metrics = null!;
    private BenchmarkLogger _logger = null!;
    private Routine? _runner;
    private QualityType? _quality;

    /// <summary>It ran to its end, or was stopped.</summary>
    public event Action<BenchmarkScenario>? OnFinished;

    public bool IsActive { get; private set; }

    public BenchmarkScenarioDescription Description { get; } = description;

    public BenchmarkRecorder Recorder { get; private set; } = null!;

    /// <summary>The step that runs, from 0: a later run can begin with it.</summary>
    public int ProgressCurrent { get; private set; }

    /// <summary>Steps at each level of the graphics.</summary>
    public int ProgressMax { get; private set; } = 1;

    protected BenchmarkContext Context { get; private set; } = null!;

    /// <param name="quality">A level of the graphics; below 0 the description says which.</param>
    public void Init(BenchmarkContext context, BenchmarkingMetrics metrics, BenchmarkLogger logger, bool verbose, int quality)
    {
        (Context, _metrics, _logger) = (context, metrics, logger);
        _quality = quality < 0 ? null : (QualityType)quality;
        Recorder = new BenchmarkRecorder(Description.Recorder, metrics, context.Manager.Stage, verbose);
    }

    public void Start()
    {
        IsActive = true;
        _logger.OnScenarioStart(Description.Id);
        Log($"Scenario {Description.Id} started");
        Recorder.Start();
        _runner = Context.Manager.Run(RunAllQualities());
    }

    public void Stop()
    {
        if (!IsActive)
            return;

        IsActive = false;
        _runner?.Stop();
        _runner = null;
        Log($"Scenario {Description.Id} finished");
        _logger.OnScenarioStop();
        OnFinished?.Invoke(this);
    }

    protected abstract IEnumerator Run();

    /// <param name="step">What the log's lines and the records that follow are about.</param>
    /// <param name="index">From 0.</param>
    /// <param name="count">Of all steps.</param>
    protected void Begin(string step, int index, int count) => (_logger.Context, ProgressCurrent, ProgressMax) = (step, index, count);

    /// <summary>What happened until now won't be in the next record.</summary>
    protected void ResetMetrics() => _metrics.Reset();

    /// <summary>For the metrics of the type "step_time".</summary>
    protected void RecordStep(string step, TimeSpan time, string about)
    {
        _metrics.StepTimeMetric?.SetCurrentStep(step, (int)time.TotalMilliseconds);
        Recorder.Record(step, about);
    }

    private IEnumerator RunAllQualities()
    {
        yield return _logger.WaitForSendingLogs();
        QualityType[] levels = _quality is { } chosen ? [chosen]
            : Description.AllQualityLevels ? [QualityType.Low, QualityType.Medium, QualityType.High, QualityType.Ultra]
            : [QualityType.High];
        foreach (var level in levels)
        {
            yield return Prepare((int)level);
            yield return Run();
            yield return Wait.FrameEnd;
        }

        Stop();
    }

    private IEnumerator Prepare(int quality)
    {
        Recorder.Quality = quality;
        Context.Manager.QualityManager.SetupFromBenchmark(quality);
        yield return Context.WaitUntilLoadingComplete();
        _metrics.Reset();
    }

    private void Log(string text) => Context.Manager.Stage.Log.Info($"#Benchmark# {text}");
}
