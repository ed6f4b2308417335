using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

/// <summary>An assault on another clan's base.</summary>
[MessagePackObject]
public sealed class AssaultPvPData
{
    [Key(0)] public string? Id;

    /// <summary>Where the base stands on the players' maps.</summary>
    [Key(1)] public int GlobalMapSlotIndex;

    [Key(2)] public double AssaultStartTs;
    [Key(3)] public bool IsRevenge;

    /// <summary>The clan under attack.</summary>
    [Key(4)] public ClanInfoData? ClanInfo;

    [Key(5)] public LocationPvPData? Location;
    [Key(6)] public bool IsAttackInProgress;
    [Key(7)] public bool IsMyAttackInProgress;

    /// <summary>Ids of the members who fight now.</summary>
    [Key(8)] public IEnumerable<string>? ActiveAttackers;

    [Key(9)] public AssaultInfo? AssaultInfo;
}
