/*
 * Keeps a player's spirit-cave run and its cached score; neither starts null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderSpiritCaveChallengePlayerData
{
    [JsonName("state")] public LadderSpiritCaveChallengeStateData State = new();
    [JsonName("cached_score")] public LadderSpiritCaveChallengeCachedScoreData CachedScore = new();
}
