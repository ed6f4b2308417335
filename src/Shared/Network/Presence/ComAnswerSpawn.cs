/*
 * Gives a player's visible state in one message, keyed by UidHash; ComMove, ComStealthChanged and
 * the other change messages carry the same hash with only a part of it.
 */
using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>Another player comes into view.</summary>
[MessagePackObject]
public sealed class ComAnswerSpawn : BaseCommand
{
    [Key(0)] public int UidHash;
    [Key(1)] public V3? Position;
    [Key(2)] public float Rotation;
    [Key(3)] public string? Name;
    [Key(4)] public SkinCharacter? Skin;
    [Key(5)] public bool IsVip;
    [Key(6)] public string? Clan;
    [Key(7)] public bool Stealth;
    [Key(8)] public bool Drunk;
    [Key(9)] public bool Knockdown;
    [Key(10)] public int ClanDivision;
    [Key(11)] public PetCharacter? Pet;
    /// <summary>
    /// Key 12 is unused, so MessagePack writes nil at that index and this list keeps index 13.
    /// </summary>
    [Key(13)] public List<AchievementDto>? Achievements;
    [Key(14)] public string? PublicUid;
}
