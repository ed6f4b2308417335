using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ClanCandidateData : ClanPersonData
{
    [JsonName("request_id")] public string? RequestId;
}
