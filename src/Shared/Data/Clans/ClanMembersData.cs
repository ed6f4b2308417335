/*
 * Holds a clan's members as a list under members, empty in a new record.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Clans;

public sealed class ClanMembersData
{
    [JsonName("members")] public List<ClanMemberData> Members = [];
}
