using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>A player's name, clan or division changed.</summary>
[MessagePackObject]
public sealed class ComUserInfo : BaseCommand
{
    [Key(0)] public int UidHash;
    [Key(1)] public string? Name;
    [Key(2)] public string? Clan;
    [Key(3)] public int ClanDivision;
}
