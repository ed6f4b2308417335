namespace Murvel.Model.Home;

/// <summary>How a generator's output compares with what is asked of it.</summary>
public enum GeneratorGridStatus
{
    Offline,
    Online,
    OnlineMax,
    Overload,
}

/// <summary>The figures of one generator.</summary>
/// <param name="CurrentLoad">What the workbenches draw that it supplies.</param>
/// <param name="TotalDemand">That, and the need of those that it can't supply.</param>
public readonly record struct GeneratorStats(double PowerOutput, double CurrentLoad, double TotalDemand)
{
    public double AvailablePower => Math.Max(PowerOutput - CurrentLoad, 0);

    public GeneratorGridStatus Status =>
        PowerOutput <= 0 ? GeneratorGridStatus.Offline
        : PowerOutput < TotalDemand ? GeneratorGridStatus.Overload
        : PowerOutput == TotalDemand ? GeneratorGridStatus.OnlineMax
        : GeneratorGridStatus.Online;
}
