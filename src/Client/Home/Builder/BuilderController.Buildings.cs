/*
 * Keeps one view for each building of the location's model and brings it up to date when the model
 * changes. LoadBuilderSetup makes the views of what already stands and then listens for buildings
 * that are added, removed, moved or upgraded. Each handler also sees to what depends on the
 * ground: the navigation mesh and the flattened grass. Breaking and repairing go the other way,
 * from here into the model, then to the view and the listeners. Drafts share InstantiateStructure
 * but don't enter the dictionary.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <content>The views of the buildings, and what breaks and repairs them.</content>
public sealed partial class BuilderController
{
    /// <summary>The share of a cell by which the grass lies flat around a building.</summary>
    private const float GrassMargin = 0.375f;

    /// <summary>
    /// A building whose template couldn't be loaded has no entry, so a lookup may give null even
    /// for a building of the model.
    /// </summary>
    private readonly Dictionary<BuildingModel, BuildingController> _buildings = [];
    /// <summary>
    /// Remembered for views that are made later: CompleteBuilding passes it on to each new one.
    /// </summary>
    private bool _isUiVisible = true;

    /// <summary>
    /// Raised after the model and the view have changed, even if the building has no view or was in
    /// that state before.
    /// </summary>
    public event Action<BuildingModel, bool>? OnBuildingChangeBrokenState;

    /// <summary>
    /// Raised once after the whole round, even if nothing was broken.
    /// </summary>
    public event Action? OnRepairAllBuildings;

    public BuildingController? GetBuildingController(BuildingModel? building) =>
        building is null ? null : _buildings.GetValueOrDefault(building);

    /// <param name="blast">Its pieces fly apart.</param>
    public void SetBuildingBroken(BuildingModel building, bool broken, bool blast, bool showEffects)
    {
        building.SetBroken(broken);
        // The view's onStart is the opposite of showEffects: a change without effects is shown as
        // if it had been so from the start.
        GetBuildingController(building)?.SetBroken(broken, onStart: !showEffects, blast);
        OnBuildingChangeBrokenState?.Invoke(building, broken);
    }

    public bool IsAnyBuildingBroken() => Model.IsAnyBuildingBroken();

    public void RepairAllBuildings()
    {
        // Goes through SetBuildingBroken, so listeners hear of every repaired building before the
        // common event.
        foreach (var building in LocationModel.Buildings.ValuesToListAlloc.Where(static building => building.IsBroken))
            SetBuildingBroken(building, broken: false, blast: false, showEffects: false);
        OnRepairAllBuildings?.Invoke();
    }

    public void AttachDynamite(BuildingModel building, Vector3 characterPosition, int count) =>
        GetBuildingController(building)?.AttachDynamiteToClosestSlot(BuilderContainer.DynamiteTemplate, characterPosition, count);

    public void SetUiVisible(bool isEnabled)
    {
        _isUiVisible = isEnabled;
        foreach (var view in _buildings.Values)
            view.SetUiVisible(isEnabled);
    }

    private void LoadBuilderSetup()
    {
        var buildings = LocationModel.Buildings;
        // What already stands appears without its building animation. Listening starts only
        // afterwards, so the handlers can count on these views.
        foreach (var building in buildings.ValuesToListAlloc)
            CompleteBuilding(building, playBuildAnim: false);
        Listen(buildings, nameof(buildings.Added), HandleBuilderBuildingAdded);
        Listen(buildings, nameof(buildings.Removed), HandleBuilderBuildingRemoved);
        Listen(Model, nameof(Model.OnMoveBuilding), HandleBuildingMoved);
        Listen(Model, nameof(Model.OnBuildingUpgrade), HandleBuildingUpdated);
    }

    private void CompleteBuilding(BuildingModel building, bool playBuildAnim)
    {
        // Without a view the building stays in the model, but gets no entry, no place in the
        // navigation mesh and no flat grass.
        if (InstantiateStructure(building.Description, BuilderContainer.FurnitureTransform) is not { } view)
            return;
        // Throws if the building already has a view, so each may be completed only once until it
        // is removed.
        _buildings.Add(building, view);
        view.Init(building, playBuildAnim);
        view.ChangeSelectableVisual(IsSelectable);
        view.SetUiVisible(_isUiVisible);
        // The view has to be marked as placed before the mesh is updated, or the update would miss
        // it.
        view.SetNavMeshPlaced(true);
        BattleController.UpdateNavMesh();
        FlexGrass(building, BuilderGridRect.Footprint(building, LocationModel.Description), flex: true);
    }

    /// <summary>Null, with an error in the log, when the template is no building.</summary>
    private BuildingController? InstantiateStructure(BuildingDescription description, SceneObject parent)
    {
        // A missing template and a failed copy both end as null, which the callers have to check.
        var view = Stage.Assets.Load<BuildingController>(description.View.Prefab)?.Copy(parent);
        if (view is null)
            Stage.Log.Error($"'{description.Id}' is left without a view: it has no template with a {nameof(BuildingController)}", this);
        view?.InitView(_manager, description, BattleController);
        return view;
    }

    private void HandleBuilderBuildingAdded(BuildingModel building)
    {
        // FinishBuilding leaves its draft standing, and it goes here once a building of the same
        // description is added. A draft of another description stays, and so does one that moves a
        // building.
        CompleteBuilding(building, playBuildAnim: true);

        // Pets finish their sites while the player is at work on something else.
        if (!IsMove && Draft?.BuildingDescriptionView == building.Description)
            DestroyDraft();
    }

    private void HandleBuilderBuildingRemoved(BuildingModel building)
    {
        // Taken out first, so lookups during the clean-up below no longer find the view.
        if (!_buildings.Remove(building, out var view))
        {
            Stage.Log.Error(
                $"Builder: destroying building view for {building.Description.Id}/{building.InstanceId} failed - view not found");
            return;
        }

        // The removed building is the one being moved or upgraded, so its draft has lost what it
        // was for.
        if (view == _movedSourceBuildingController || building == Draft?.Model)
        {
            // Cleared before the cancelling, so IsMove is already false when the listeners of
            // OnBuildingCanceled are called.
            _movedSourceBuildingController = null;
            CancelBuilding();
        }

        if (view == Selected)
            DeselectStructure();

        // Lets the grass rise again on the ground that CompleteBuilding or the last move had
        // flattened.
        FlexGrass(building, BuilderGridRect.Footprint(building, LocationModel.Description), flex: false);
        view.DestroyObject(playAnim: true);
        BattleController.UpdateNavMesh();
    }

    /// <summary>
    /// The model already stands in its new place, so the old cells have to be worked out from the
    /// arguments.
    /// </summary>
    private void HandleBuildingMoved(BuildingModel building, BuilderGridPosition oldCoords, int oldRotation)
    {
        GetBuildingController(building)?.SetPositionFromState();
        BattleController.UpdateNavMesh();
        // The old ground is released before the new is flattened, as they may overlap. A building
        // two cells wide that moves from cell 4 to cell 5 covers cell 5 both times, and the other
        // order would raise the grass there again.
        FlexGrass(building, BuilderGridRect.Footprint(building.Description, oldCoords, oldRotation), flex: false);
        FlexGrass(building, BuilderGridRect.Footprint(building, LocationModel.Description), flex: true);
    }

    /// <summary>The construction time of the new tier may have been skipped since its view was made.</summary>
    private void HandleBuildingUpdated(BuildingModel oldBuilding, BuildingModel building) =>
        GetBuildingController(building)?.SetConstruction();

    private void FlexGrass(BuildingModel building, BuilderGridRect cells, bool flex) =>
        LocationController.FlexGrass(GroundOf(building, cells), flex);

    private Area GroundOf(BuildingModel building, BuilderGridRect cells)
    {
        // A building off the grid has its own exact position, and the cells then give only the
        // size.
        var center = building.AlignToGrid ? CenterOf(cells) : building.Position;
        // The margin is added on both sides, hence twice. With cells of one metre, 2 by 3 cells
        // give 2.75 by 3.75 metres.
        var size = SizeOf(cells) + new Vector2(2 * GrassMargin * LocationModel.Description.BuilderGridSpaceTransform.CellSize);
        // The area starts at its lowest corner: around a middle of (10, 10) that size begins at
        // (8.625, 8.125).
        return new Area(center.xz() - size / 2, size);
    }

    /// <summary>The way from a building's middle to the corner that is nearest to the camera: what hangs below that covers nothing of it.</summary>
    public Vector3 FindNearCorner(BuildingDescription building)
    {
        // Takes the unturned size and then its longer side, so the result holds for every
        // rotation. With cells of one metre, 2 by 3 cells give a reach of 1.5 and the offset
        // (-1.5, 0, -1.5).
        building.GetGridSize(0, out var sizeX, out var sizeZ);
        var reach = Math.Max(sizeX, sizeZ) * LocationModel.Description.BuilderGridSpaceTransform.CellSizeHalf;
        return new Vector3(-reach, 0, -reach);
    }

    /// <summary>On the ground.</summary>
    public Vector3 CenterOf(BuilderGridRect cells) => LocationController.LocationTerrain.SampleTerrain3(
        LocationModel.Description.GetBuilderWorldPosition(cells.Position, cells.SizeX, cells.SizeZ, 0.5f, 0.5f, 0));
}
