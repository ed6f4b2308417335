using System.Runtime.InteropServices;
using Murvel.Model.Home;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>Shows on the ground where a draft can't go, where a click would put it, and how far a generator's power reaches.</summary>
public sealed class BuilderGridController(BuilderController builder)
{
    private readonly List<BuilderGridRect> _powerZones = [];
    private BuilderGridRect _pointedPlace;

    public CellOverlay Placement { get; } = new(builder, order: 2);

    public CellOverlay Electricity { get; } = new(builder, order: 1);

    public CellOverlay Pointed { get; } = new(builder, order: 3);

    private BuilderGridModel Grid => builder.LocationModel.Builder.Grid;

    /// <param name="area">The ground on which the player may build.</param>
    /// <param name="moved">The building whose own cells count as free.</param>
    public void UpdatePlacementGrid(BuilderGridRect area, BuilderGridRect draft, bool isGood, bool hasFreeZone, BuildingModel? moved)
    {
        var (looks, ring) = (builder.BuilderContainer, draft.Grow(1));
        foreach (var cell in area)
        {
            var isFree = IsOpen(cell, moved);
            Placement[cell] = cell.IsInRect(draft) ? isGood ? looks.GridMaterialGood : looks.GridMaterialBad
                : !isFree ? looks.GridMaterialBad
                : hasFreeZone && (cell.IsInRect(ring) || !IsFree(BuilderGridModel.Layer.FreeZone, cell, moved)) ? looks.GridMaterialFreeZone
                : null;
        }
    }

    /// <param name="place">Has no cells if nothing is pointed at.</param>
    /// <param name="moved">The building whose own cells count as free.</param>
    public void UpdatePointedPlace(BuilderGridRect place, BuildingModel? moved)
    {
        foreach (var cell in _pointedPlace)
        {
            if (!cell.IsInRect(place))
                Pointed[cell] = null;
        }

        foreach (var cell in place)
            Pointed[cell] = IsOpen(cell, moved) ? builder.BuilderContainer.GridMaterialPointed : builder.BuilderContainer.GridMaterialInTheWay;
        _pointedPlace = place;
    }

    public void UpdateElectricityZones(ReadOnlySpan<BuilderGridRect> zones)
    {
        if (zones.SequenceEqual(CollectionsMarshal.AsSpan(_powerZones)))
            return;
        foreach (var zone in _powerZones)
            foreach (var cell in zone)
            {
                if (!IsInAny(cell, zones))
                    Electricity[cell] = null;
            }

        foreach (var zone in zones)
            foreach (var cell in zone)
                Electricity[cell] = builder.BuilderContainer.GridMaterialElectricityZone;
        _powerZones.Clear();
        _powerZones.AddRange(zones);
    }

    private static bool IsInAny(BuilderGridPosition cell, ReadOnlySpan<BuilderGridRect> zones)
    {
        foreach (var zone in zones)
        {
            if (cell.IsInRect(zone))
                return true;
        }

        return false;
    }

    private bool IsOpen(BuilderGridPosition cell, BuildingModel? moved) =>
        !Grid.CheckBuilderBlockedSlotsIsBlocked(cell) && IsFree(BuilderGridModel.Layer.Placement, cell, moved);

    private bool IsFree(BuilderGridModel.Layer layer, BuilderGridPosition cell, BuildingModel? moved) =>
        Grid.GetItem(layer, cell, clamp: false) is not { } taken || taken.InstanceId == moved?.InstanceId;
}
