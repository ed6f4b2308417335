using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Enumerators;

/// <summary>Goes through the buildings of the location.</summary>
public class BrkEnumerateLocationBuildings : LocationEnumerator<BuildingModel, SharedBrkBuildingVariable>
{
    protected override IReadOnlyList<BuildingModel> Source => Context.Location.Buildings.Values;
}
