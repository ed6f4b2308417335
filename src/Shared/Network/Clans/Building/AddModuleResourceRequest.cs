using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class AddModuleResourceRequest : ClanRequestBase
{
    [Key(0)] public string? BuildingIndex;
    [Key(1)] public string? SlotId;
    [Key(2)] public IEnumerable<KeyValuePair<string, int>>? Ingredients;

    /// <summary>The save in which the resources are gone from the player.</summary>
    [Key(3)] public int CurrentUserSaveRevision;
}
