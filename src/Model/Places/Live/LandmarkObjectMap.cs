using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>Which objects of each landmark a layer, a group or an instance holds. A landmark without any has no entry.</summary>
public sealed class LandmarkObjectMap : Dictionary<LocationLandmarkModel, List<LocationObjectModel>>
{
    public void Register(LocationLandmarkModel landmark, LocationObjectModel item) => this.GetOrCreate(landmark).Add(item);

    public void Unregister(LocationLandmarkModel landmark, LocationObjectModel item)
    {
        if (!TryGetValue(landmark, out var items) || !items.Remove(item))
        {
            DevelopmentBuild.Fail(
                "FATAL: landmark unregistering has corrupted life cycle (condition: before remove landmark remove all objects in it)");
        }

        if (items is { Count: 0 })
            Remove(landmark);
    }
}
