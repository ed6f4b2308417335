using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

/// <summary>A module of a building.</summary>
[MessagePackObject]
public sealed class ModuleData
{
    [Key(0)] public string? Id;

    /// <summary>Delivered so far, by resource id.</summary>
    [Key(1)] public IEnumerable<KeyValuePair<string, int>>? Ingredients;

    [Key(2)] public ActiveBonusData? ActiveBonus;
    [Key(3)] public bool WasDowngraded;
}
