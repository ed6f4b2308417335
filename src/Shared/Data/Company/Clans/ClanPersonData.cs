/*
 * Holds what candidates and members of a clan have in common; ClanCandidateData and ClanMemberData
 * derive from it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public partial class ClanPersonData
{
    [JsonName("name")] public UnicodeStringData UserName = new();
    [JsonName("level")] public int Level;
    [JsonName("is_vip")] public bool IsVip;

    /// <summary>A <see cref="ClanRole"/>.</summary>
    [JsonName("role")] public int Role;
}
