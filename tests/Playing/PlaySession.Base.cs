using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Playing;

/// <content>The buildings of the location in which the player is.</content>
public sealed partial class PlaySession
{
    private readonly Dictionary<string, BuilderGridPosition> _provided = [];

    public LocationModel Place => Battle.Location;

    public StorageInventories Storage => Place.Builder.StorageInventories;

    public T BuildingLike<T>(string partOfId) where T : BuildingModel =>
        Place.Buildings.Get<T>().FirstOrDefault(building => building.Description.Id.Contains(partOfId))
        ?? throw new PlayException($"There is no building like '{partOfId}'.");

    /// <summary>Such a building; if there is none, one is put on the first free spot, for nothing.</summary>
    public BuildingModel Provide(string buildingId)
    {
        if (Place.Buildings.Values.FirstOrDefault(building => building.Description.Id == buildingId) is { } known)
            return known;

        // A scaffold that was put there has become its building: the base mustn't grow with each call.
        if (_provided.TryGetValue(buildingId, out var earlier) && Place.Buildings.TryGetBuildingByBuilderGrid(earlier, out _))
            Place.BuilderWriter.RemoveBuildingAt(earlier);
        var description = References.Buildings[buildingId];
        var spots = from x in Enumerable.Range(20, 30) from z in Enumerable.Range(20, 30) select new BuilderGridPosition(x, z);
        var free = spots.First(
            spot => Place.Builder.Grid.IsRectFree(BuilderGridModel.Layer.Placement, BuilderGridRect.Footprint(description, spot, 0)));
        return Place.BuilderWriter.SetBuilding(_provided[buildingId] = free, 0, description);
    }
}
