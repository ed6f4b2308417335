using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>The player's own membership.</summary>
public sealed class ClanPlayerData
{
    /// <summary>A <see cref="PlayerClanState"/>.</summary>
    [JsonName("clan_state")] public int ClanState;

    /// <summary>The clan the player is in or asked to join.</summary>
    [JsonName("clan_uid")] public string? ClanUid;

    /// <summary>A <see cref="ClanRole"/>.</summary>
    [JsonName("role")] public int Role;

    /// <summary>Join requests the player has looked at.</summary>
    [JsonName("watched_candidates_requests")] public List<string> WatchedCandidatesRequests = [];

    /// <summary>When the player last removed a member.</summary>
    [JsonName("last_kick_ts")] public double LastKickTs;

    [JsonName("is_notified")] public bool IsNotified;
}
