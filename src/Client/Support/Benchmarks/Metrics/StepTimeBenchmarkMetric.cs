using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Milliseconds of the step that a scenario reported last.</summary>
[TypeKey<BenchmarkMetric>("step_time")]
public sealed class StepTimeBenchmarkMetric(StepTimeBenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    private string _currentStep = description.Step;
    private int _currentStepMs;

    /// <summary>0 while another step runs than the one that it is for, if it is for one.</summary>
    public override float Value => description.Step.Length == 0 || description.Step == _currentStep ? _currentStepMs : 0;

    public void SetCurrentStep(string step, int stepMs) => (_currentStep, _currentStepMs) = (step, stepMs);
}
