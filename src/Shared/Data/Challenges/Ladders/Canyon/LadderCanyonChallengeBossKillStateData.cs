using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Written without a tag: readers know bosses by the list that holds them.</summary>
public sealed class LadderCanyonChallengeBossKillStateData : LadderCanyonChallengeKillStateData
{
    /// <summary>Share of its health taken.</summary>
    [JsonName("damaged_hp")] public double DamagedHp;
}
