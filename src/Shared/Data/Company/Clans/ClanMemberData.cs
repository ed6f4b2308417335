/*
 * Adds to the shared person data what is known only of a full member, such as contribution and
 * presence.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("member")]
public sealed class ClanMemberData : ClanPersonData
{
    [JsonName("uid")] public string? Uid;
    [JsonName("personal_message")] public UnicodeStringData PersonalMessage = new();
    [JsonName("location_id")] public string? LocationID;

    /// <summary>Contribution of the current week.</summary>
    [JsonName("commitment")] public int Commitment;

    /// <summary>
    /// The JSON name says only week, but this is last week's figure; Commitment holds the current
    /// one.
    /// </summary>
    [JsonName("commitment_for_week")] public int CommitmentForLastWeek;
    [JsonName("join_ts")] public double JoinTs;
    [JsonName("is_online")] public bool IsOnline;
}
