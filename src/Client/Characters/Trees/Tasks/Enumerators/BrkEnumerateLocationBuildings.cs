using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>Goes through the buildings of the location.</summary>
public class BrkEnumerateLocationBuildings : LocationEnumerator<BuildingModel, SharedBrkBuildingVariable>
{
    protected override IReadOnlyList<BuildingModel> Source => Context.Location.Buildings.Values;
}
