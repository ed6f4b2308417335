using MessagePack;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Clans.Building;

/// <summary>A module of a building.</summary>
[MessagePackObject]
public sealed class ModuleData
{
    [Key(0), JsonName("id")] public string? Id;

    /// <summary>Delivered so far, by resource id.</summary>
    [Key(1), JsonName("ingredients"), MessagePackFormatter(typeof(PairsFormatter<string, int>))]
    public Dictionary<string, int> Ingredients = [];

    [Key(2), JsonName("active_bonus")] public ActiveBonusData? ActiveBonus;
    [Key(3), JsonName("was_downgraded")] public bool WasDowngraded;
}
