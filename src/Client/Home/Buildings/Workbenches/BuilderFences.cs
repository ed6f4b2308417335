/*
 * Listens for buildings that are added, moved, upgraded or removed, and has the fields in and
 * around the changed footprint update their fences. Changes to other buildings are ignored, since
 * a fence depends only on where fields lie. The constructor also draws each field that is already
 * there, so the building controllers must exist by then for their fences to be drawn.
 */
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Home;

/// <summary>Redraws the fences of the fields that a change touches, so that adjoining fields share one.</summary>
public sealed class BuilderFences : BattleBehaviour
{
    public BuilderFences(BattleController battle)
        : base(battle)
    {
        var (builder, buildings) = (Location.Builder, Location.Buildings);
        Listen(builder, nameof(builder.OnMoveBuilding), OnMoved);
        Listen(builder, nameof(builder.OnAddBuildingAfterGridUpdate), RedrawAround);
        Listen(builder, nameof(builder.OnBuildingUpgrade), (BuildingModel _, BuildingModel upgraded) => RedrawAround(upgraded));
        Listen(buildings, nameof(buildings.Removed), RedrawAround);
        foreach (var building in buildings.Values)
            Redraw(building);
    }

    private LocationModel Location => Battle.Location;

    /// <summary>
    /// Null for an empty cell as well as for one under another kind of building, so a fence treats
    /// both alike.
    /// </summary>
    public static BuildingModel? GetField(LocationModel location, BuilderGridPosition cell) =>
        location.Buildings.TryGetBuildingByBuilderGrid(cell, out var building) && IsField(building) ? building : null;

    private static bool IsField(BuildingModel building) => building.Description.SubType == FieldsHelper.FieldBuildingSubType;

    private void OnMoved(BuildingModel building, BuilderGridPosition oldCoords, int oldRotation)
    {
        // Both places need it: the new neighbours open their fences, and the old ones close the
        // gap left behind. The old rotation counts too, as it shapes the old footprint.
        RedrawAround(building);
        if (IsField(building))
            RedrawFieldsAt(BuilderGridRect.Footprint(building.Description, oldCoords, oldRotation));
    }

    private void RedrawAround(BuildingModel building)
    {
        if (IsField(building))
            RedrawFieldsAt(BuilderGridRect.Footprint(building, Location.Description));
    }

    private void RedrawFieldsAt(BuilderGridRect footprint)
    {
        var fields = new HashSet<BuildingModel>();
        // The footprint is widened by a cell to reach the adjoining fields; the set keeps a field
        // that covers several of these cells from being redrawn for each.
        foreach (var cell in footprint.Grow(1))
        {
            if (GetField(Location, cell) is { } field && fields.Add(field))
                Redraw(field);
        }
    }

    private void Redraw(BuildingModel building) =>
        (Battle.BuilderController.GetBuildingController(building) as FieldBuildingController)?.UpdateFence();
}
