using MessagePack;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Shared.Network.Clans.PvP;

/// <summary>What a member's attack did.</summary>
[MessagePackObject]
public sealed class ApplyAssaultChangesRequest : ClanRequestBase
{
    [Key(0)] public string? AssaultId;

    /// <summary>Null when nothing was stolen.</summary>
    [Key(1)] public string? StolenDragboxBuildingIndex;

    /// <summary>By member id.</summary>
    [Key(2)] public IEnumerable<KeyValuePair<string, CharacterData>>? Defenders;

    [Key(3)] public CharacterData? Attacker;
}
