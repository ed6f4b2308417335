namespace Murvel.Model.Home;

/// <summary>For how many seconds the base works without the player: the sum of three parts.</summary>
public sealed class AfkSimulationPeriod(double defaultPeriod)
{
    private double _vipPeriod;

    public double DefaultPeriod { get; private set; } = defaultPeriod;

    public double NexusPeriod { get; private set; }

    public double WithoutVip => DefaultPeriod + NexusPeriod;

    public double Amount => WithoutVip + _vipPeriod;

    public void SetDefaultSimulationPeriod(double seconds) => DefaultPeriod = seconds;

    public void SetNexusSimulationPeriod(double seconds) => NexusPeriod = seconds;

    public void SetVipSimulationPeriod(double seconds) => _vipPeriod = seconds;
}
