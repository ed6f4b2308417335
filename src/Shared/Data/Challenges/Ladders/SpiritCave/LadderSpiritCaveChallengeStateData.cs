/*
 * Records a spirit-cave run as finished rooms, the current room and the abilities. A new state
 * already holds an empty current room, not null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>One run. The server gets a copy when it ends.</summary>
public sealed class LadderSpiritCaveChallengeStateData
{
    [JsonName("ladder_was_active")] public bool LadderWasActive;
    [JsonName("ladder_id")] public string? LadderId;
    [JsonName("challenge_guid")] public string? ChallengeGuid;
    [JsonName("challenge_start_ts")] public double ChallengeStartTs;
    [JsonName("challenge_end_ts")] public double ChallengeEndTs;
    [JsonName("is_complete")] public bool IsComplete;
    [JsonName("is_challenge_finished")] public bool IsChallengeFinished;
    /// <summary>
    /// Stored under "rooms"; the room in progress is held in CurrentRoom.
    /// </summary>
    [JsonName("rooms")] public List<LadderSpiritCaveChallengeRoomStateData> CompletedRooms = [];

    /// <summary>Null between rooms.</summary>
    [JsonName("current_room")] public LadderSpiritCaveChallengeRoomStateData? CurrentRoom = new();

    /// <summary>
    /// A list of ids with levels, while LadderScoreData keeps abilities in a dictionary.
    /// </summary>
    [JsonName("abilities")] public List<LadderSpiritCaveChallengeAbilityData> Abilities = [];
}
