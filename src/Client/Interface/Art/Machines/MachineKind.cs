namespace Murvel.Client.Interface;

/// <summary>The survey company's machines, its four bosses, and the barge's barometer.</summary>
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
}
