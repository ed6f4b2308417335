namespace Murvel.Client.Live;

/// <summary>Calls back on each tick, with the metronome's period in seconds.</summary>
public sealed class ActionMetronomeItem(Action<double> tick) : MetronomeItem, IMetronomeFollower
{
    public override void Tick(double period) => tick(period);
}
