namespace Murvel.Client.Support;

/// <summary>A metric that judges the readings of another one.</summary>
public interface IFpsReader
{
    void Init(FpsBenchmarkMetric fpsMetric);
}
