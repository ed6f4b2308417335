namespace Murvel.Client.Interface;

/// <summary>The survey company's machines, its four bosses, the barge's barometer, and what still brings the post.</summary>
public enum MachineKind
{
    Tripod,
    Drone,
    Crawler,
    Sentry,
    Glass,
    Hailer,
    Semaphore,
    Camera,
    Benchmark,
    Heliograph,
    LightningGauge,
    AbsoluteZero,
    Barometer,
    Courier,
}
