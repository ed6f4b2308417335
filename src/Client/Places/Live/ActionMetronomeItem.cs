using Murvel.Model.Core;

namespace Murvel.Client.Places;

/// <summary>Calls back on each tick, with the metronome's period in seconds.</summary>
public sealed class ActionMetronomeItem(Action<double> tick) : MetronomeItem, IMetronomeFollower
{
    public override void Tick(double period) => tick(period);
}
