/*
 * Keeps an index from grid cells to the decor that covers them, so that a change to a rectangle
 * touches only the pieces there. Init fills the index, applies the present state and then listens
 * to the grid. Changes of cleared cells and of the draft both end in UpdateVisibleDecor, which
 * decides visibility afresh and takes cleared pieces out of the navigation mesh.
 */
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Hides the decor on cells that were built on, and under the draft of a building for as long as it is there.</summary>
public sealed class LocationDecorVisibility
{
    private readonly Dictionary<BuilderGridPosition, List<DecorCoords>> _cells = [];
    /// <summary>
    /// Reused by each GetDecors call, so a result is valid only until the next one. As a set it
    /// yields a piece once, though it may cover several cells.
    /// </summary>
    private readonly HashSet<DecorCoords> _found = [];
    private BattleController? _battle;
    private LocationModel? _location;
    private (BuilderGridPosition Min, BuilderGridPosition Max)? _draft;

    public void Init(BattleController battle, IEnumerable<LocationDecorController> decors, LocationModel location)
    {
        // Drops the subscriptions and cells of an earlier location, so Init can be called again.
        Dispose();
        (_battle, _location) = (battle, location);
        var (description, size) = (location.Description, location.Description.BuilderGridSpaceTransform);
        foreach (var decor in decors)
        {
            // Decor without collider bounds never enters the index, so it is not hidden here.
            if (decor.Container.ColliderBounds?.GetWorldBounds() is not { } box)
                continue;
            var coords = new DecorCoords(decor, description.GetBuilderGridPosition(box.Min), description.GetBuilderGridPosition(box.Max));
            // Clamped to the grid: a piece from X -1 to 2 is entered in columns 0 to 2, and one
            // wholly outside in none.
            for (var x = Math.Max(0, coords.Min.X); x <= Math.Min(coords.Max.X, size.GridSizeX - 1); x++)
            {
                for (var z = Math.Max(0, coords.Min.Z); z <= Math.Min(coords.Max.Z, size.GridSizeY - 1); z++)
                    _cells.GetOrCreate(new BuilderGridPosition(x, z)).Add(coords);
            }
        }
        location.Builder.OnMoveBuilding += ClearCellsUnder;
        location.Builder.Grid.UpdateCellsClearedFromDecor(default, size.GridSizeX, size.GridSizeY);
        // Covers the whole grid, so each indexed piece gets its state even if no cell has changed.
        // Listening starts only afterwards, which spares a second pass.
        UpdateVisibleDecor(default, new BuilderGridPosition(size.GridSizeX - 1, size.GridSizeY - 1));
        location.Builder.Grid.OnCellsWithoutDecorChanged += UpdateVisibleDecor;
    }

    /// <summary><see cref="BuilderGridPosition.None"/> when the draft is dropped.</summary>
    public void SetHiddenByDraft(BuilderGridPosition draftCoords, int sizeX, int sizeZ)
    {
        var before = _draft;
        // Both corners are inclusive, hence the -1: a draft of 3 by 2 cells at (4, 4) ends at (6,
        // 5).
        _draft = draftCoords == BuilderGridPosition.None ? null : (draftCoords, draftCoords.Shift(sizeX - 1, sizeZ - 1));
        if (before == _draft)
            return;
        // The new draft is already stored, so pieces under the old one reappear unless they are
        // cleared or also lie under the new one.
        if (before is { } left)
            UpdateVisibleDecor(left.Min, left.Max);
        if (_draft is { } entered)
            UpdateVisibleDecor(entered.Min, entered.Max);
    }

    public void Dispose()
    {
        // Must come before the location is set to null, or the handlers would stay attached.
        _location?.Builder.Grid.OnCellsWithoutDecorChanged -= UpdateVisibleDecor;
        _location?.Builder.OnMoveBuilding -= ClearCellsUnder;
        (_battle, _location, _draft) = (null, null, null);
        _cells.Clear();
    }

    private void ClearCellsUnder(BuildingModel building, BuilderGridPosition oldCoords, int oldRotation)
    {
        building.GetCurrentGridSize(out var sizeX, out var sizeZ);
        // Uses the building's present position; the old coordinates are ignored, so the cells it
        // left are not touched here.
        _location?.Builder.Grid.UpdateCellsClearedFromDecor(building.GetGridPosition(_location.Description), sizeX, sizeZ);
    }

    private void UpdateVisibleDecor(BuilderGridPosition min, BuilderGridPosition max)
    {
        if (_location is null)
            return;
        var freesGround = false;
        foreach (var (decor, from, to) in GetDecors(min, max))
        {
            if (decor.IsActivationOverriden || !decor.Alive())
                continue;
            // One cleared cell is enough to hide the whole piece.
            var isCleared = _location.Builder.Grid.IsRectClearedFromDecor(from, to, anyCell: true);
            // Inclusive rectangles overlap when each starts no later than the other ends: decor on
            // X 6 to 8 meets a draft on 4 to 6.
            var isUnderDraft = _draft is var (least, most) && from.X <= most.X && to.X >= least.X && from.Z <= most.Z && to.Z >= least.Z;
            decor.SetVisibleForBuilder(!isCleared && !isUnderDraft);
            // A draft only hides decor; just cleared ground changes the navigation mesh, which is
            // updated once after the loop however many pieces went.
            if (!isCleared || !decor.IsNavMeshPlaced())
                continue;
            decor.SetNavMeshPlaced(false);
            freesGround = true;
        }
        if (freesGround)
            _battle?.UpdateNavMesh();
    }

    private HashSet<DecorCoords> GetDecors(BuilderGridPosition min, BuilderGridPosition max)
    {
        _found.Clear();
        for (var x = min.X; x <= max.X; x++)
        {
            for (var z = min.Z; z <= max.Z; z++)
            {
                if (!_cells.TryGetValue(new BuilderGridPosition(x, z), out var decors))
                    continue;
                foreach (var decor in decors)
                    _found.Add(decor);
            }
        }
        return _found;
    }

    /// <summary>A piece of decor with the first and the last cell that it covers.</summary>
    private sealed record DecorCoords(LocationDecorController Decor, BuilderGridPosition Min, BuilderGridPosition Max);
}
