using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The location has a building of this id; the first is stored.</summary>
public sealed class BrkTutorialGetBuilding : BrkConditional
{
    public SharedString buildingId = new();
    public SharedBrkBuildingVariable storeResult = new();

    protected override bool Holds() =>
        storeResult.Store(Context.Location.Buildings.Values.FirstOrDefault(building => building.Description.Id == buildingId.Value));
}
