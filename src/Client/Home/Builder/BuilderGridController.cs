/*
 * Colours cells of the ground through two overlays, one for where a draft fits and one for the
 * reach of power. The placement overlay is written afresh for its whole area on each call. The
 * electricity overlay remembers its last zones, so that it can skip equal ones and clear only what
 * is no longer covered.
 */
using System.Runtime.InteropServices;
using Murvel.Model.Home;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>Shows on the ground where a draft can't go, and how far a generator's power reaches.</summary>
public sealed class BuilderGridController(BuilderController builder)
{
    /// <summary>
    /// The zones drawn last, which tell the next update what to clear.
    /// </summary>
    private readonly List<BuilderGridRect> _powerZones = [];

    public CellOverlay Placement { get; } = new(builder, order: 2);

    public CellOverlay Electricity { get; } = new(builder, order: 1);

    private BuilderGridModel Grid => builder.LocationModel.Builder.Grid;

    /// <param name="area">The ground on which the player may build.</param>
    /// <param name="moved">The building whose own cells count as free.</param>
    public void UpdatePlacementGrid(BuilderGridRect area, BuilderGridRect draft, bool isGood, bool hasFreeZone, BuildingModel? moved)
    {
        var (looks, ring) = (builder.BuilderContainer, draft.Grow(1));
        foreach (var cell in area)
        {
            var isFree = !Grid.CheckBuilderBlockedSlotsIsBlocked(cell) && IsFree(BuilderGridModel.Layer.Placement, cell, moved);
            // The first case that fits wins. Cells under the draft share one verdict, even if just
            // one of them is taken. Other taken cells are bad, then come the ring of the draft and
            // the free zones of others, and null wipes what an earlier call left.
            Placement[cell] = cell.IsInRect(draft) ? isGood ? looks.GridMaterialGood : looks.GridMaterialBad
                : !isFree ? looks.GridMaterialBad
                : hasFreeZone && (cell.IsInRect(ring) || !IsFree(BuilderGridModel.Layer.FreeZone, cell, moved)) ? looks.GridMaterialFreeZone
                : null;
        }
    }

    public void UpdateElectricityZones(ReadOnlySpan<BuilderGridRect> zones)
    {
        if (zones.SequenceEqual(CollectionsMarshal.AsSpan(_powerZones)))
            return;
        foreach (var zone in _powerZones)
            foreach (var cell in zone)
            {
                // Cells that old and new zones share are left for the loop below to paint.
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

    /// <summary>
    /// An empty cell is free, and so is one held by the moved building itself, which is matched by
    /// its id.
    /// </summary>
    private bool IsFree(BuilderGridModel.Layer layer, BuilderGridPosition cell, BuildingModel? moved) =>
        Grid.GetItem(layer, cell, clamp: false) is not { } taken || taken.InstanceId == moved?.InstanceId;
}
