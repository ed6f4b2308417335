/*
 * Adds the id of a join request to the person data that candidates share with members.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("candidate")]
public sealed class ClanCandidateData : ClanPersonData
{
    [JsonName("request_id")] public string? RequestId;
}
