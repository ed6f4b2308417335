/*
 * Keeps a player's clan assaults, running and finished, in two tables. They hold different types,
 * so finishing an assault means building an AssaultRecordData, not moving the entry.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ClanPvPData
{
    [JsonName("challenge_notification_shown")] public bool ChallengeNotificationShown;

    /// <summary>By assault id.</summary>
    [JsonName("active_assaults")] public Dictionary<string, AssaultData> ActiveAssaults = [];

    /// <summary>By assault id.</summary>
    [JsonName("finished_assaults")] public Dictionary<string, AssaultRecordData> FinishedAssaults = [];
}
