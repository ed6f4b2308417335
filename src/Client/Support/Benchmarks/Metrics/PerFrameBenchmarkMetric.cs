/*
 * Base for metrics that take a reading in each frame: `Update` receives the frame's time and hands
 * it to the subclass.
 */
namespace Murvel.Client.Support;

public abstract class PerFrameBenchmarkMetric(BenchmarkMetricDescription description) : BenchmarkMetric(description)
{
    /// <param name="deltaTime">Seconds that the frame took.</param>
    public void Update(float deltaTime) => OnUpdate(deltaTime);

    protected abstract void OnUpdate(float deltaTime);
}
