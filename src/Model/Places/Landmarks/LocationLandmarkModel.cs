/*
 * Tracks the discovery and completion of one landmark and the objects that belong to it. Position,
 * kind and progress are kept in the saved data, while the object list lives in memory and is
 * filled through Register. Tick lets the subject model test the objective, which calls back
 * TryComplete. Unregistering the last object removes the landmark from its location.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>
/// A group of objects that were spawned together, which the player can discover and complete. It ends with its last object.
/// </summary>
public sealed class LocationLandmarkModel : LocationObjectModel
{
    private readonly LandmarkObjectData _data;
    private readonly LocationModel _location;
    private readonly LocationLandmarkSubjectModel _subject;
    private readonly List<LocationObjectModel> _locationObjects = [];

    public LocationLandmarkModel(string instanceId, LandmarkObjectData data, LocationModel location, World world)
        : base(instanceId, data)
    {
        _data = data;
        _location = location;
        // Created before Description is set, which works because the subject model reads the
        // description only when asked.
        _subject = new LocationLandmarkSubjectModel(this, world);
        // A missing or unknown id gives null instead of failing.
        Description = world.References.LocationLandmarks.GetValueOrDefault(data.LandmarkId ?? "");
    }

    public event Action? OnPositionChanged;

    public event Action? OnDiscoveredChanged;

    public event Action? OnCompletedChanged;

    /// <summary>Without one, the landmark is never discovered or shown.</summary>
    public LocationLandmarkDescription? Description { get; private set; }

    public IReadOnlyList<LocationObjectModel> LocationObjects => _locationObjects;

    public Vector3 Position => _data.Position.GetVector3();

    public bool Discovered => _data.Discovered;

    public bool Completed => _data.Completed;

    public bool PinOnMinimapDisabled => Completed;

    /// <summary>
    /// The id is saved along with the description, so that the constructor can find the same kind
    /// again after loading.
    /// </summary>
    public void SetLandmarkDescription(LocationLandmarkDescription description)
    {
        Description = description;
        _data.LandmarkId = description.Id;
    }

    public void SetPosition(Vector3 position)
    {
        _data.Position = position.GetVector3Data();
        OnPositionChanged?.Invoke();
    }

    /// <summary>
    /// The pair is also recorded with the object's placer instance and cell layer where it has
    /// them, so each call needs a matching Unregister.
    /// </summary>
    public void Register(LocationObjectModel item)
    {
        _locationObjects.Add(item);
        item.LocationObjectLivePlacer?.PlacerInstanceItem?.RegisterLandmarkPair(this, item);
        item.LocationObjectLivePlacer?.LiveCellLayer?.RegisterLandmarkPair(this, item);
    }

    public void Unregister(LocationObjectModel item)
    {
        // The maps are told first, while the object is still in the list, because dropping the
        // last object ends the landmark.
        item.LocationObjectLivePlacer?.LiveCellLayer?.UnregisterLandmarkPair(this, item);
        item.LocationObjectLivePlacer?.PlacerInstanceItem?.UnregisterLandmarkPair(this, item);
        _locationObjects.Remove(item);
        if (_locationObjects.Count == 0)
            EndLandmarkLife();
    }

    /// <summary>
    /// Discovery happens once, so later calls raise no event.
    /// </summary>
    public void TryDiscover()
    {
        if (Description is null || Discovered)
            return;

        GameLog.Info($"Landmark {Description.Id} discovered");
        _data.Discovered = true;
        OnDiscoveredChanged?.Invoke();
    }

    /// <summary>
    /// Doesn't ask whether the landmark was discovered; the subject model checks that before it
    /// calls.
    /// </summary>
    public void TryComplete()
    {
        if (Description is null || Completed)
            return;

        GameLog.Info($"Landmark {Description.Id} completed");
        _data.Completed = true;
        OnCompletedChanged?.Invoke();
    }

    public void Tick() => _subject.Tick();

    public void EndLandmarkLife() => _location.RemoveLocationObject(this);

    /// <summary>
    /// Completion is tested first because a completed landmark normally stays discovered too.
    /// Without a description the result is null.
    /// </summary>
    public string? GetIconPath() =>
        Completed ? Description?.IconCompleted : Discovered ? Description?.IconDiscovered : Description?.IconUndiscovered;

    public string? GetMinimapIconPath() => Completed ? Description?.MinimapIconCompleted
        : Discovered ? Description?.MinimapIconDiscovered
        : Description?.MinimapIconUndiscovered;
}
