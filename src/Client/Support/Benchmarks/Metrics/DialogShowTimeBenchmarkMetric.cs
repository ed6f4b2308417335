using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Milliseconds from the wish to see a window until it is shown.</summary>
[TypeKey<BenchmarkMetric>("dialog_show_time")]
public sealed class DialogShowTimeBenchmarkMetric(BenchmarkMetricDescription description) : StopwatchBenchmarkMetric(description)
{
    public void OnDialogLoadStarted()
    {
        if (!IsRunning)
            Restart();
    }

    public void OnDialogLoadFinished() => Stop();
}
