/*
 * Pairs a clan with a score; ClanInfo has its own.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderTopClanData
{
    [JsonName("clan_info")] public LadderClanInfoData ClanInfo = new();
    [JsonName("score")] public int Score;
}
