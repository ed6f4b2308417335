using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <content>What the player points at, and what can be done to a selected building.</content>
public sealed partial class BuilderController
{
    /// <summary>Metres along x and z towards the camera.</summary>
    private const float RoomForButtons = 4;

    /// <summary>The way of the mouse that picks up a building which is to be moved, in heights of the screen. A hand is never quite still.</summary>
    private const float PickUpDistance = 0.02f;

    private static readonly int SelectionMask = Layers.Mask(BuilderCollider.Layer);

    private Vector2 _lastMouse;
    private Vector2 _mouseAtStart;

    /// <summary>The mouse leads the draft, and not the keys, the stick or a lesson.</summary>
    private bool _isPointed;

    /// <summary>The draft waits on free ground, since the mouse is still over the building that was placed last.</summary>
    private bool _isParked;

    [NotAuthored]
    public BuildingController? Selected { get; private set; }

    /// <summary>Clicks choose, and the keys only look around. Without a mouse they take hold of what they come to.</summary>
    public bool UsesMouse => !_manager.GamepadManager.IsGamepadConnected && Stage.Input.MousePosition != _mouseAtStart;

    /// <summary>The menu has opened at the selected building, to have it raised. The player hasn't chosen it, and doesn't mean to pick it up.</summary>
    [NotAuthored] public bool IsOffered { get; private set; }

    [NotAuthored] public BuilderSelectionMode SelectionMode { get; private set; }

    public bool HasSelection => Selected is not null;

    /// <summary>The selected building, or the one under the draft of an upgrade in place.</summary>
    private BuildingModel? EditedBuilding => Selected?.Model ?? Draft?.Model;

    private bool IsSelectable => SelectionMode != BuilderSelectionMode.OtherTabs;

    public Vector3 GetSelectedStructurePosition() => Selected?.Transform.Position ?? default;

    public BuildingController? GetBuildingControllerAt(BuilderGridPosition cell) =>
        LocationModel.Buildings.TryGetBuildingByBuilderGrid(cell, out var building) ? GetBuildingController(building) : null;

    public void DeselectStructure()
    {
        if (Selected is null)
            return;
        Selected = null;
        BuilderContainer.BuildingSelector.Hide();
        LetGo();
    }

    /// <summary>Nothing is moved, drafted or selected afterwards.</summary>
    public void ResetEditing()
    {
        CancelMovingMode();
        DestroyDraft();
        DeselectStructure();
    }

    public void ChangeCategorySelectable(BuilderSelectionMode mode)
    {
        var wasSelectable = IsSelectable;
        SelectionMode = mode;
        if (IsSelectable == wasSelectable)
            return;

        DeselectStructure();
        foreach (var view in _buildings.Values)
            view.ChangeSelectableVisual(IsSelectable);
    }

    public CheckBuilding CheckUpgradeBuilding() => Model.CheckUpgradeBuilding(EditedBuilding);

    public void UpgradeBuilding()
    {
        if (EditedBuilding is not { } building)
        {
            Stage.Log.Error(
                $"BuilderController: UpgradeBuilding failed - no building at selected coords {_selectCoords.X} {_selectCoords.Z}");
            return;
        }

        Ui.BuilderUi.Explain(_builderConsole.UpgradeBuilding(building, allowPayFromInbox: false, skipConstructionTime: false));
        HasJustBuilt = true;
    }

    public CheckBuilding CheckDestroyBuilding() => Model.CheckRemoveBuilding(EditedBuilding, checkRecipe: true);

    public void DestroyBuilding() => _builderConsole.RemoveBuilding(_selectCoords);

    private void OnSimpleTap(TouchGesture gesture)
    {
        if (!IsOnGround(gesture))
            return;
        IsSteered = false;
        var ray = CameraSystem.LocationCamera.ScreenRay(gesture.Position);
        var cell = LocationModel.Description.GetBuilderGridPosition(GroundUnder(ray));
        if (HasDraft && gesture.FingerId == Touch.MouseId)
        {
            // Letting go would take the next one for the end of a row.
            _isDrawing = false;

            // The click was meant for what has moved away from under the mouse.
            if (CameraSystem.IsPanning)
                return;

            // What has only one place is built there, wherever the click falls. The second half of a double click doesn't build the next one too.
            if (cell.IsInRect(DraftCells) || !_isParked)
                Ui.BuildButtons.Confirm();
        }
        else if (HasDraft)
            PointDraftAt(cell, follow: true);
        else
        {
            var hit = Stage.Physics.Cast(ray.Origin, ray.Direction, mask: SelectionMask)?.Collider.Get<BuilderCollider>()?.Controller
                ?? GetBuildingControllerAt(cell);
            SelectStructure(hit, follow: true);

            // Such as the nexus, which takes its materials where it stands.
            if (hit is { Building: { Description.NotSelectable: true, Collection.IsCompleted: false } } && hit.CheckUse())
                _manager.UiManager.NotifyManager.ShowSimple("builder_notify_on_the_spot".ToLocalized(), new(gesture.Position, 0));
        }
    }

    /// <summary>
    /// A new or moved building hangs at the mouse, with its middle under that, until a click places it. The camera stays where it is.
    /// </summary>
    private void FollowMouse()
    {
        var mouse = Stage.Input.MousePosition;
        _isPointed |= Vector2.Distance(mouse, _lastMouse) > (IsMove ? PickUpDistance * Stage.Screen.Height : 0);
        if (_isPointed || !IsMove)
            _lastMouse = mouse;
        if (!_isPointed || Draft is not { Model: null } || Stage.AnyPointerOver())
            return;
        var cell = CellUnder(mouse);
        if (DrawRow(cell))
            return;
        IsSteered = false;
        _isParked &= GetBuildingControllerAt(cell) is not null || cell.IsInRect(DraftCells);
        var place = DraftPlaceUnder(mouse);
        if (place != _selectCoords && !_isParked)
            MoveDraft(place, follow: false);
    }

    /// <summary>The lowest of as many cells, with their middle at the point.</summary>
    private BuilderGridPosition CellUnder(Vector2 point, int sizeX = 1, int sizeZ = 1) => LocationModel.Description
        .GetBuilderGridPositionFromAlignedBox(GroundUnder(CameraSystem.LocationCamera.ScreenRay(point)), sizeX, sizeZ)
        .Clamp(LocationModel.Description.BuilderGridSpaceTransform);

    private BuilderGridPosition DraftPlaceUnder(Vector2 point) => CellUnder(point, DraftCells.SizeX, DraftCells.SizeZ);

    private void Steer(Vector2 way)
    {
        _isPointed = UsesMouse && !Stage.AnyPointerOver();
        Pan(way, isSteered: true);
        var location = LocationModel.Description;
        if (Draft is null)
        {
            if (UsesMouse)
                return;
            SelectStructure(GetBuildingControllerAt(location.GetBuilderGridPosition(Pointer)), follow: false);
            return;
        }

        if (_isPointed)
            return;
        var cell = location.GetBuilderGridPositionFromAlignedBox(Pointer, DraftCells.SizeX, DraftCells.SizeZ);
        if (cell != _selectCoords && Draft.Model is null)
            MoveDraft(cell, follow: false);
    }

    private Vector3 GroundUnder(Ray ray) => LocationController.GroundUnder(ray, _followPosition.Y);

    private void SelectStructure(BuildingController? view, bool follow, bool isOffered = false)
    {
        if (!IsSelectable || view is not { Building: { AlignToGrid: true, Description.NotSelectable: false } building })
        {
            DeselectStructure();
            return;
        }

        if (follow && !UsesMouse && !IsInView(view.Transform.Position - new Vector3(RoomForButtons, 0, RoomForButtons)))
            SetFollowPosition(view.Transform.Position);
        if (view == Selected && isOffered == IsOffered)
            return;
        CancelBuilding();
        (HasJustBuilt, IsOffered) = (false, isOffered);
        var cells = BuilderGridRect.Footprint(building, LocationModel.Description);
        (Selected, _selectCoords) = (view, cells.Position);
        Ui.BuilderUi.SelectTab(building.Description.UpgradeList[0].BuilderTabId, selectFirst: false);
        BuilderContainer.BuildingSelector.Show(view.Transform.Position, SizeOf(cells));
        TakeHold(view, BuildButtonsUiState.Edit);
    }

    private void TakeHold(BuildingController view, BuildButtonsUiState state)
    {
        Ui.BuilderPointer.Follow(view.Transform, hideIfVisible: true);
        Ui.BuildButtons.Show(view, state);
        UpdateElectricityZone();
    }

    private void LetGo()
    {
        Ui.BuildButtons.Hide();
        ObstructionHighlight.ResetObstructions();
        UpdateElectricityZone();
        FollowZone();
    }

    /// <summary>A generator shows its own reach, and a workbench that needs power that of all generators.</summary>
    private void UpdateElectricityZone()
    {
        var view = Draft ?? Selected;
        var building = view is null ? null : Finished(view.BuildingDescriptionView);
        if (building is { PowerZoneRadius: > 0 })
        {
            var footprint = BuilderGridRect.Footprint(building, _selectCoords, view!.RotationIndex);
            BuilderGrid.UpdateElectricityZones([footprint.Grow(building.PowerZoneRadius)]);
        }
        else
        {
            BuilderGrid.UpdateElectricityZones(
                building is not null && LocationModel.References.Workbenches.GetValueOrDefault(building.Id) is { NeedsPower: true }
                && LocationModel.Builder.ElectricitySystem is { } power ? power.FindZones() : []);
        }
    }
}
