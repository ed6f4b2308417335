/*
 * Groups a challenge's state with its cached score; both are created along with the record, so
 * neither starts as null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Ladders.SpiritCave;

public sealed class LadderSpiritCaveChallengePlayerData
{
    [JsonName("state")] public LadderSpiritCaveChallengeStateData State = new();
    [JsonName("cached_score")] public LadderSpiritCaveChallengeCachedScoreData CachedScore = new();
}
