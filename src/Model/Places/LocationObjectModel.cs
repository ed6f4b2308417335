using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>Base of everything that a location keeps as a separate object.</summary>
public abstract class LocationObjectModel
{
    private const int NoIndex = -1;

    private readonly LocationObjectData _data;

    protected LocationObjectModel(string instanceId, LocationObjectData data)
    {
        InstanceId = instanceId;
        _data = data;
        if (data.LivePlacer is { } placer)
            LocationObjectLivePlacer = new LocationObjectLivePlacer(placer, this);
    }

    public string InstanceId { get; }

    /// <summary>The object's place in the list of its collection; -1 while it is in none.</summary>
    public int LocationCollectionListIndex { get; private set; } = NoIndex;

    /// <summary>The link to the live population; objects placed by plain generation have none.</summary>
    public LocationObjectLivePlacer? LocationObjectLivePlacer { get; private set; }

    public string DebugName => field ??= $"{GetType().Name}/{InstanceId}";

    public LocationObjectLivePlacer GetOrCreatePlacer() =>
        LocationObjectLivePlacer ??= new LocationObjectLivePlacer(_data.LivePlacer = new LocationObjectLivePlacerData(), this);

    public void SetLocationCollectionListIndex(int index)
    {
        if (index != NoIndex && LocationCollectionListIndex != NoIndex)
        {
            throw new InvalidOperationException(
                $"object {DebugName} is already at index {LocationCollectionListIndex}, new value {index} is unexpected");
        }

        LocationCollectionListIndex = index;
    }

    public bool CheckLivePoolAttached() => LocationObjectLivePlacer?.PoolItem is { Attached: true };

    public bool CheckLivePoolDetached() => LocationObjectLivePlacer?.PoolItem is { Attached: false };

    public void PlaceToWorld(LocationModel location) => LocationObjectLivePlacer?.PlaceToWorld(location);

    public void RemoveFromLocation() => LocationObjectLivePlacer?.RemoveFromLocation();
}
