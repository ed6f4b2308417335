/*
 * Records one room of a run: its number, times and kills.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderSpiritCaveChallengeRoomStateData
{
    /// <summary>A GUID without separators.</summary>
    [JsonName("room_id")] public string? RoomId;

    [JsonName("room_number")] public int RoomNumber;
    [JsonName("room_start_ts")] public double StartTs;
    [JsonName("room_end_ts")] public double EndTs;
    [JsonName("is_complete")] public bool IsComplete;
    /// <summary>
    /// Has no separate list for bosses, unlike the canyon's waves.
    /// </summary>
    [JsonName("kill_states")] public List<LadderSpiritCaveChallengeKillStateData> KillStates = [];
}
