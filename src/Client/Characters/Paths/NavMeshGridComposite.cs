/*
 * Collects shapes from the parts below its object and lends them to the grid as one list under one
 * slot. Init supplies the grid and bakes if no parts are known yet; after that, placing, moving
 * and disposing all go through SetNavMeshPlaced. Only the grid's list changes here, so walkers
 * notice nothing until the ground is rebuilt.
 */
using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>Puts all that lies below its object into the walkable ground, and takes it out again.</summary>
public sealed class NavMeshGridComposite : ControllerBase
{
    /// <summary>
    /// The grid keeps this very list while it is placed, so it is refilled only after removal.
    /// </summary>
    private readonly List<NavMeshSource> _sources = [];
    private NavMeshGridPart[] _parts = [];
    private NavMeshGrid? _grid;
    private int _slot = -1;
    /// <summary>
    /// Can be true while the slot is -1: an object outside the grid counts as placed but adds
    /// nothing.
    /// </summary>
    private bool _placed;

    public void Init(NavMeshGrid grid)
    {
        _grid = grid;
        EnsureConfigured();
    }

    /// <summary>Looks anew for the parts on its object and the active descendants.</summary>
    public void Bake()
    {
        _parts = [.. Owner.Down<NavMeshGridPart>()];
        foreach (var part in _parts)
            part.Bake();
    }

    public void SetNavMeshPlaced(bool placed)
    {
        // Before Init and after Dispose requests are dropped, not remembered.
        if (_placed == placed || _grid is null)
            return;
        _placed = placed;
        RemoveFromNavMesh(_grid);
        if (placed)
            PlaceToNavMesh(_grid);
    }

    /// <summary>Call it after the object has moved or turned.</summary>
    public void UpdateNavMeshPlacedPosition()
    {
        if (!_placed)
            return;
        // Removing and placing again makes the sources anew at the current position, and may gain
        // or lose a slot at the grid's edge.
        SetNavMeshPlaced(false);
        SetNavMeshPlaced(true);
    }

    public void Dispose()
    {
        // Removal needs the grid, so the reference goes last; a second call then does nothing.
        SetNavMeshPlaced(false);
        _grid = null;
    }

    public override void ValidateAsset(AssetValidationContext context)
    {
        // The search includes its own object, so one hit is the composite itself.
        if (Owner.Down<NavMeshGridComposite>(inactive: true).Count > 1)
            context.LogError("NavMeshGridComposite: recursive of composites is detected. We use auto setup using GetComponentsInChildren, so you "
                + "don't have to use hierarchical composites, children of composites must be modifiers");
        context.Expect(
            Owner.Down<NavMeshGridPart>(inactive: true).Count > 0,
            "NavMeshGridComposite: nothing to handle for navmesh, object can be optimized by removing navmesh composite");
    }

    protected override void OnDestroy() => Dispose();

    private void EnsureConfigured()
    {
        if (_parts.Length == 0)
            Bake();
        if (_parts.Length == 0)
            GameLog.Error("NavMeshGridComposite failed to find any components");
    }

    private void PlaceToNavMesh(NavMeshGrid grid)
    {
        _sources.Clear();
        foreach (var part in _parts)
            part.AddSources(_sources);
        _slot = grid.AddCompositeGridSources(Transform.Position, _sources);
    }

    private void RemoveFromNavMesh(NavMeshGrid grid)
    {
        if (_slot >= 0)
            _slot = grid.RemoveCompositeGridSources(_slot);
    }
}
