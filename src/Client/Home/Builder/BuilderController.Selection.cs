/*
 * Turns taps and steering into either a selected building or a new place for the draft, and passes
 * upgrades and removals of the edited building on to the console. A tap casts a ray at building
 * colliders, while steering looks up the cell under the pointer. Without a draft both end in
 * SelectStructure, which ends the old selection before it takes hold of the new one. The selection
 * shares _selectCoords with the draft, so removal and the power zone go by whichever set it last.
 */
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
    /// <summary>Metres around a building at which its marker lies.</summary>
    private const float MarkerMargin = 0.5f;

    private static readonly int SelectionMask = Layers.Mask(BuilderCollider.Layer);

    /// <summary>
    /// Init stores the position here, and the mouse doesn't count as used while it is still at that
    /// very point.
    /// </summary>
    private Vector2 _mouseAtStart;

    [NotAuthored]
    public BuildingController? Selected { get; private set; }

    /// <summary>Clicks choose a building. Without a mouse the keys take hold of the one that they come to.</summary>
    private bool UsesMouse => _manager.GamepadManager.GamepadType == GamepadType.Keyboard && Stage.Input.MousePosition != _mouseAtStart;

    [NotAuthored] public BuilderSelectionMode SelectionMode { get; private set; }

    public bool HasSelection => Selected is not null;

    /// <summary>The selected building, or the one under the draft of an upgrade in place.</summary>
    private BuildingModel? EditedBuilding => Selected?.Model ?? Draft?.Model;

    private bool IsSelectable => SelectionMode != BuilderSelectionMode.OtherTabs;

    /// <summary>
    /// Gives the world's origin when nothing is selected, so ask HasSelection first where that
    /// matters.
    /// </summary>
    public Vector3 GetSelectedStructurePosition() => Selected?.Transform.Position ?? default;

    public BuildingController? GetBuildingControllerAt(BuilderGridPosition cell) =>
        LocationModel.Buildings.TryGetBuildingByBuilderGrid(cell, out var building) ? GetBuildingController(building) : null;

    public void DeselectStructure()
    {
        // With nothing selected the buttons and zones stay as they are, since a draft may be using
        // them.
        if (Selected is null)
            return;
        // Cleared before LetGo, which redraws the power zone from Selected and would otherwise
        // show the old building's again.
        Selected = null;
        BuilderContainer.BuildingSelector.Hide();
        BuilderContainer.BuildingSelectionTargetController.Hide();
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
        // Default and FirstTab both allow selecting, so a change between them stores the mode but
        // keeps the selection and the look of the buildings.
        var wasSelectable = IsSelectable;
        SelectionMode = mode;
        if (IsSelectable == wasSelectable)
            return;

        DeselectStructure();
        foreach (var view in _buildings.Values)
            view.ChangeSelectableVisual(IsSelectable);
    }

    /// <summary>A tab of the menu opens. Only the first one since builder mode was off ends what the player is at.</summary>
    public void ChangeStructureCategory()
    {
        if (SelectionMode == BuilderSelectionMode.FirstTab)
            return;
        ResetEditing();
        ChangeCategorySelectable(BuilderSelectionMode.FirstTab);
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

        _builderConsole.UpgradeBuilding(building, allowPayFromInbox: false, skipConstructionTime: false);
    }

    public CheckBuilding CheckDestroyBuilding() => Model.CheckRemoveBuilding(EditedBuilding, checkRecipe: true);

    /// <summary>
    /// Goes by the cell and not by EditedBuilding, so _selectCoords must still lie on the building
    /// that is meant.
    /// </summary>
    public void DestroyBuilding() => _builderConsole.RemoveBuilding(_selectCoords);

    private void OnSimpleTap(TouchGesture gesture)
    {
        if (!IsOnGround(gesture))
            return;
        IsSteered = false;
        var ray = CameraSystem.LocationCamera.ScreenRay(gesture.Position);
        var cell = LocationModel.Description.GetBuilderGridPosition(GroundUnder(ray));
        if (HasDraft)
        {
            if (!PointDraftAt(cell, follow: true))
                _manager.UiManager.NotifyManager.ShowSimple("builder_notify_taken".ToLocalized(), new(gesture.Position, 0));
        }
        else
        {
            // The mask limits the ray to builder colliders. A ray that meets none gives null, and
            // SelectStructure then drops the selection.
            var hit = Stage.Physics.Cast(ray.Origin, ray.Direction, mask: SelectionMask)?.Collider.Get<BuilderCollider>()?.Controller;
            SelectStructure(hit, follow: true);

            // Such as the nexus, which takes its materials where it stands.
            if (hit is { Building: { Description.NotSelectable: true, Collection.IsCompleted: false } } && hit.CheckUse())
                _manager.UiManager.NotifyManager.ShowSimple("builder_notify_on_the_spot".ToLocalized(), new(gesture.Position, 0));
        }
    }

    /// <summary>
    /// A point beyond the grid gives a cell on its border, whereas OnSimpleTap uses its cell
    /// unclamped.
    /// </summary>
    private BuilderGridPosition CellUnder(Vector2 point) => LocationModel.Description
        .GetBuilderGridPosition(GroundUnder(CameraSystem.LocationCamera.ScreenRay(point)))
        .Clamp(LocationModel.Description.BuilderGridSpaceTransform);

    private void Steer(Vector2 way)
    {
        Pan(way, isSteered: true);
        // Without a draft, steering selects only while the mouse isn't in use; otherwise it just
        // pans. A draft is pointed anew only once the pointer has come to another cell.
        if (Draft is null)
        {
            if (!UsesMouse)
                SelectStructure(GetBuildingControllerAt(LocationModel.Description.GetBuilderGridPosition(Pointer)), follow: false);
        }
        else if (LocationModel.Description.GetBuilderGridPositionFromAlignedBox(Pointer, DraftCells.SizeX, DraftCells.SizeZ) is var cell
            && cell != _selectCoords)
            PointDraftAt(cell, follow: false);
    }

    private Vector3 GroundUnder(Ray ray) => LocationController.GroundUnder(ray, _followPosition.Y);

    private void SelectStructure(BuildingController? view, bool follow)
    {
        // Stands before any deselecting, so a tap on such a building leaves the current selection
        // alone.
        if (view is { Building.Description.NotSelectable: true })
            return;
        if (!IsSelectable || view is not { Building: { AlignToGrid: true } building })
        {
            DeselectStructure();
            return;
        }

        var cells = BuilderGridRect.Footprint(building, LocationModel.Description);
        // Done before the comparison below, so tapping the selected building again still brings
        // the view back to it.
        if (follow)
            SetFollowPosition(CenterOf(new(cells.Position, 1, 1)));
        if (view == Selected)
            return;
        // The old selection has to end before the new one is stored, as DeselectStructure would
        // clear that too.
        DeselectStructure();
        CancelBuilding();
        (Selected, _selectCoords) = (view, cells.Position);
        // The tab comes from the first entry of the upgrade list, whatever level the building has
        // reached.
        Ui.BuilderUi.SelectTab(building.Description.UpgradeList[0].BuilderTabId, selectFirst: false);
        BuilderContainer.BuildingSelector.Show(view.Transform.Position, SizeOf(cells));
        // The radius is half the diagonal plus the margin: 3 by 4 metres has a diagonal of 5,
        // which gives 2.5 + 0.5 = 3.
        BuilderContainer.BuildingSelectionTargetController.Show(
            view.Transform, SizeOf(cells).Length() / 2 + MarkerMargin, regularSorting: false);
        TakeHold(view, BuildButtonsUiState.Edit);
    }

    /// <summary>
    /// Selected or Draft must be set beforehand, because the power zone is worked out from them.
    /// </summary>
    private void TakeHold(BuildingController view, BuildButtonsUiState state)
    {
        Ui.BuilderPointer.Follow(view.Transform, hideIfVisible: true);
        Ui.BuildButtons.Show(view, state);
        UpdateElectricityZone();
    }

    private void LetGo()
    {
        Ui.BuildButtons.Hide();
        UpdateElectricityZone();
        StartZoneFollowPointer();
    }

    private void UpdateElectricityZone()
    {
        // A draft goes before the selection. The footprint is laid at _selectCoords, so the zone
        // shows where the draft is now. A building without a power radius, or none at all, clears
        // the zones.
        if ((Draft ?? Selected) is { BuildingDescriptionView: { PowerZoneRadius: > 0 } building, RotationIndex: var rotation })
            BuilderGrid.UpdateElectricityZones([BuilderGridRect.Footprint(building, _selectCoords, rotation).Grow(building.PowerZoneRadius)]);
        else
            BuilderGrid.UpdateElectricityZones([]);
    }
}
