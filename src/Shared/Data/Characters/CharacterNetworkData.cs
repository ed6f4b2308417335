/*
 * Groups the public facts about a character, which CharacterData embeds under network and creates
 * along with itself.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>What other players see.</summary>
public sealed class CharacterNetworkData
{
    [JsonName("is_pet")] public bool IsPet;
    [JsonName("is_vip")] public bool IsVip;
    /// <summary>
    /// Starts as an empty wrapper, not null, so a character without a title still has an object
    /// here.
    /// </summary>
    [JsonName("title")] public UnicodeStringData Title = new();
    [JsonName("clan_division")] public int ClanDivision;

    /// <summary>Clan member id.</summary>
    [JsonName("member_uid")] public string? MemberUid;

    [JsonName("public_uid")] public string? PublicUid;
}
