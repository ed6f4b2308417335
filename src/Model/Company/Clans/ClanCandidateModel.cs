using Murvel.Shared.Data;

namespace Murvel.Model.Company;

/// <summary>A player who asks to join the clan.</summary>
public sealed class ClanCandidateModel(ClanCandidateData data) : ClanPersonModel(data)
{
    public string RequestId => data.RequestId ?? string.Empty;
}
