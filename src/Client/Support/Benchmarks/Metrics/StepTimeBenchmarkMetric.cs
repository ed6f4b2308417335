/*
 * Holds the latest step name and duration together, as `SetCurrentStep` replaces both at once.
 * Until the first report the name is the description's and the time is 0.
 */
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Milliseconds of the step that a scenario reported last.</summary>
[TypeKey<BenchmarkMetric>("step_time")]
public sealed class StepTimeBenchmarkMetric(StepTimeBenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    private int _currentStepMs;

    public string CurrentStep { get; private set; } = description.Step;

    public override float Value => _currentStepMs;

    public void SetCurrentStep(string step, int stepMs) => (CurrentStep, _currentStepMs) = (step, stepMs);
}
