/*
 * Rates the safes of one building subtype by the highest tier among them, and marks the row
 * complete once all of them are stolen.
 */
using Murvel.Model.Company;
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>How good the safes of one kind of building are, until all are stolen.</summary>
public class ClanPvPLocationLootRowController : ClanPvPLocationRowController
{
    [Authored] private string _buildingSubType;

    [NotAuthored] public int LootLevel { get; private set; }

    public virtual void Setup(string globalMapLocationId, LocationModel locationModel)
    {
        var buildings = locationModel.Buildings.Get<ClanBuildingModel>()
            .Where(building => building.Description.SubType == _buildingSubType && building.Description.DragboxId.Length > 0).ToList();
        // Without such buildings the level is 0, which shows the bar, and the row doesn't count as
        // complete.
        LootLevel = buildings.Select(static building => building.Description.Tier).DefaultIfEmpty().Max();
        Setup(buildings.Count > 0 && buildings.TrueForAll(static building => building.IsDragboxStolen), LootLevel);
    }
}
