using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>A container of the home base that can travel with the player, wait where it was left, and carry one safe.</summary>
public sealed class WagonModel
{
    private const string StartLocationId = "home";

    private readonly WagonData _data;
    private readonly World _world;

    public WagonModel(WagonData data, World world)
    {
        _data = data;
        _world = world;
        Description = world.References.WagonDescription;
        if (!world.References.GlobalMapLocations.ContainsKey(data.LocationId ?? ""))
            data.LocationId = StartLocationId;
        if (!world.References.DragboxObjects.ContainsKey(data.SafeId ?? ""))
            data.SafeId = null;
    }

    public event Action? OnChange;

    public WagonDescription Description { get; }

    public string GlobalMapLocationId => _data.LocationId ?? StartLocationId;

    public bool IsAtHome => GlobalMapLocationId == _world.GlobalMapMovement.HomeLocationId;

    /// <summary>The player set off for the place where the wagon already stood.</summary>
    public bool IsMeet => _data.IsMeet;

    public bool HasSafe => !string.IsNullOrEmpty(SafeId);

    /// <summary>The kind of drag box that it carries.</summary>
    public string? SafeId
    {
        get => _data.SafeId;
        set
        {
            _data.SafeId = value;
            OnChange?.Invoke();
        }
    }

    public bool CanPickSafe() => _world.GlobalMapMovement.GlobalMapLocationDescription.Id == GlobalMapMovement.TutorialLocationId;

    public ContainerBuildingModel? GetWagonBuilding() => _world.GlobalMap.GetHomeLocation()?.Buildings.Values
        .OfType<ContainerBuildingModel>()
        .FirstOrDefault(building => building.Description.ContainerType == ContainerType.Wagon);

    public bool IsWagonBuilt() => GetWagonBuilding() is not null;

    public void PlayerMoveToPoint(string destinationId, bool withWagon)
    {
        _data.IsMeet = GlobalMapLocationId == destinationId;
        if (!withWagon)
            return;

        _data.LocationId = destinationId;
        OnChange?.Invoke();
    }
}
