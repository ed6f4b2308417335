/*
 * Records one spirit-cave kill: who and when.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderSpiritCaveChallengeKillStateData
{
    [JsonName("avatar_id")] public string? AvatarId;
    [JsonName("kill_ts")] public double KillTs;
}
