using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class AddBuildingResourceRequest : ClanRequestBase
{
    [Key(0)] public string? BuildingIndex;
    [Key(1)] public IEnumerable<KeyValuePair<string, int>>? Ingredients;

    /// <summary>The save in which the resources are gone from the player.</summary>
    [Key(2)] public int CurrentUserSaveRevision;
}
