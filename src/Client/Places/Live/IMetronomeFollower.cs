using Murvel.Model.Core;

namespace Murvel.Client.Places;

/// <summary>Something that ticks as often as its cell of the <see cref="LocationGrid"/> does.</summary>
public interface IMetronomeFollower
{
    /// <summary>The fast one near the player, the slow one farther away, and none while the cell sleeps.</summary>
    void SetMetronome(CyclesMetronome? metronome);
}
