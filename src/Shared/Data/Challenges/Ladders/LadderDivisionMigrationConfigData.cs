using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Who moves up or down. Places win over scores, scores over the count of the last.</summary>
public sealed class LadderDivisionMigrationConfigData
{
    [JsonName("place")] public int Place;
    [JsonName("score")] public int Score;

    /// <summary>Nobody goes down while the division has no more members than this.</summary>
    [JsonName("capacity")] public int Capacity;

    [JsonName("latest_players_amount")] public int LatestPlayersAmount;
}
