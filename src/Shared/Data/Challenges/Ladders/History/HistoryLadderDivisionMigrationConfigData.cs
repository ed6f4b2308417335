/*
 * Keeps a finished ladder's promotion or demotion limits, under the same keys as
 * LadderDivisionMigrationConfigData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class HistoryLadderDivisionMigrationConfigData
{
    [JsonName("place")] public int Place;
    [JsonName("score")] public int Score;
    [JsonName("capacity")] public int Capacity;
    [JsonName("latest_players_amount")] public int LatestPlayersAmount;
}
