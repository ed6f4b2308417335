using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <content>Where it stands, for the eye, the walkable ground and those who look for it.</content>
public abstract partial class BuildingController
{
    /// <summary>Degrees in a sixtieth of a second.</summary>
    private const float RotationSpeed = 5;

    private NavMeshGridIntegrationObject? _navMeshGridObject;
    private FollowerGridPosition? _gridPosition;

    /// <summary>Quarter turns. Setting it shows with the next <see cref="ApplyRotation"/>.</summary>
    [NotAuthored]
    public int RotationIndex { get; set; }

    /// <summary>What characters turn to, and what markers float over.</summary>
    public Transform Origin => Container.EntryPointContainer.Origin;

    public void SetPositionFromState()
    {
        var (building, terrain) = (Building, BattleController.LocationController.LocationTerrain);
        RotationIndex = building.AlignToGrid ? building.RotatorRotationIndex : 0;
        if (building.AlignToGrid)
        {
            Transform.Position = terrain.SampleTerrain3(building.GetWorldPositionAlignedToGrid(Location.Description, 0.5f, 0.5f, 0));
        }
        else
        {
            // A bridge keeps its height over the river's bed.
            var height = Math.Max(building.Position.Y, terrain.SampleTerrain3(building.Position).Y);
            Transform.SetWorld(building.Position with { Y = height }, Angles.FromEuler(building.Rotation));
        }

        ApplyRotation(instant: true);
    }

    /// <summary>The caller asks for the rebuild of the walkable ground, once for all that it has changed.</summary>
    public void ApplyRotation(bool instant)
    {
        if (Model is { AlignToGrid: false })
            Container.RotatorController.ResetRotation();
        else
            Container.RotatorController.SetRotation(GetStructureRotation(RotationIndex), instant, RotationSpeed);
        UpdatePosition();
        _navMeshGridObject?.UpdateNavMeshPlacedPosition();
    }

    public void TurnRotatorRotation(bool instant)
    {
        RotationIndex = RotationIndex + 1 < Container.Rotations.Length ? RotationIndex + 1 : 0;
        ApplyRotation(instant);
    }

    public void SetNavMeshPlaced(bool placed) => _navMeshGridObject?.SetNavMeshPlaced(placed);

    public virtual void RemoveLocationGridIntegration()
    {
        _isolatedLogic.ForEach(static logic => logic.RemoveLocationGridIntegration());
        _gridPosition?.Reset();
        _gridPosition = null;
    }

    protected virtual void OnPositionUpdated()
    {
    }

    private float GetStructureRotation(int rotationIndex) =>
        rotationIndex < Container.Rotations.Length ? Container.Rotations[rotationIndex] : 0;

    private void UpdatePosition()
    {
        _gridPosition?.SetPosition(Origin.Position);
        Container.EntryPointContainer.UpdatePosition();
        foreach (var logic in _isolatedLogic)
            logic.UpdateSyncPos();
        OnPositionUpdated();
    }
}
