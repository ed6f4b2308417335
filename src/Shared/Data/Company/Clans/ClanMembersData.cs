/*
 * Wraps the list of clan members for the save, empty until members are added.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ClanMembersData
{
    [JsonName("members")] public List<ClanMemberData> Members = [];
}
