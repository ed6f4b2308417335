/*
 * Remembers one ladder's last state for the player, as an int.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderPlayerCacheData
{
    /// <summary>A <see cref="LadderStateType"/>.</summary>
    [JsonName("last_ladder_state")] public int LastLadderState;
}
