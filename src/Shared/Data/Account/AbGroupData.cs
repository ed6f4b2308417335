/*
 * Holds a group number alone, without AbVariationData's salt.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Account;

public sealed class AbGroupData
{
    [JsonName("group")] public int Group;
}
