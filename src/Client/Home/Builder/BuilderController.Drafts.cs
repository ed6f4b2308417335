using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <content>
/// The draft: of a new building, of one that is being moved, whose own view is hidden meanwhile, or of an upgrade in place.
/// </content>
public sealed partial class BuilderController
{
    /// <summary>Seconds.</summary>
    private const float CameraPanDuration = 0.75f;
    private const double DraftUpdatePeriod = 1.2;

    /// <summary>Seconds to see where a draft has come up. A key pressed sooner was meant to choose its card.</summary>
    private const double LookTime = 0.6;

    /// <summary>The lowest cell of the draft, or of the selected building.</summary>
    private BuilderGridPosition _selectCoords;
    private BuildingController? _movedSourceBuildingController;
    private double _draftUpdateTs;
    private BuilderGridPosition _chosenPlace;
    private double _chosenTs = double.NegativeInfinity;

    public event Action? OnBuildingCanceled;

    [NotAuthored]
    public BuildingController? Draft { get; private set; }

    public bool HasDraft => Draft is not null;

    /// <summary>The last thing that the player did was to build.</summary>
    [NotAuthored]
    public bool HasJustBuilt { get; private set; }

    public bool IsMove => _movedSourceBuildingController is not null;

    /// <summary>The player has moved the draft, or has had the time to look at it.</summary>
    public bool IsDraftSeen => _selectCoords != _chosenPlace || Stage.Time.Now >= _chosenTs + LookTime;

    public BuilderGridRect DraftCells =>
        Draft is null ? default : BuilderGridRect.Footprint(Draft.BuildingDescriptionView, _selectCoords, Draft.RotationIndex);

    private BuilderGridPosition? MovedSourceCoords => _movedSourceBuildingController?.Building.GetGridPosition(LocationModel.Description);

    public string? GetCurrentBuildingId() => Draft?.BuildingDescriptionView.Id;

    public Vector3 GetDraftPosition() => Draft?.Transform.Position ?? default;

    /// <summary>Puts a draft as near as it fits to what the camera looks at: at first the player, then the last building.</summary>
    public void StartBuilding(BuildingDescription description)
    {
        ResetEditing();
        (_isParked, _isTurnedByHand, HasJustBuilt) = (false, false, false);
        if (description is { ManageUpgradeFromBuildMenu: true, PrevTier: { } previous })
            StartUpgradeInPlace(description, previous);
        else if (FindPlaceFor(description, out var keepsView) is { } cell)
            CreateDraft(description, cell, 0, BuildButtonsUiState.Build, null, keepsView);
        (_chosenPlace, _chosenTs) = (_selectCoords, Stage.Time.Now);
    }

    /// <summary>Goes on with another of its kind, turned the same way, if that could be built at once.</summary>
    public void StartNextBuilding(BuildingDescription description, int rotationIndex)
    {
        var (last, isTurnedByHand) = (_selectCoords, _isTurnedByHand);
        StartBuilding(description);
        (_isTurnedByHand, _chosenTs) = (isTurnedByHand, double.NegativeInfinity);
        if (Draft is { Model: null } && Draft.RotationIndex != rotationIndex)
        {
            Draft.RotationIndex = rotationIndex;
            Draft.ApplyRotation(instant: true);
            MoveDraft(_selectCoords, follow: false);
        }

        if (_isParked || !_isPointed)
            ExtendRow(last);
        if (CheckDraft() is not (CheckBuilding.Ok or CheckBuilding.Place or CheckBuilding.FreeZone))
            CancelBuilding();
        HasJustBuilt = !HasDraft;
    }

    public void CancelBuilding()
    {
        DestroyDraft();
        OnBuildingCanceled?.Invoke();
    }

    public void TutorialMoveDraft(BuilderGridPosition cell)
    {
        _isPointed = false;
        MoveDraft(cell, follow: true);
    }

    public void RotateBuilding()
    {
        _isTurnedByHand = true;
        Draft?.TurnRotatorRotation(instant: false);
        MoveDraft(_selectCoords, follow: false);
    }

    /// <summary>What stands against building, moving or upgrading as the draft shows it.</summary>
    /// <param name="cell">Asks for another place than the draft's.</param>
    public CheckBuilding CheckDraft(BuilderGridPosition? cell = null)
    {
        if (Draft is not { BuildingDescriptionView: var description, RotationIndex: var rotation })
            return CheckBuilding.Error;
        if (IsMove)
            return Model.CheckTranslateBuilding(description, rotation, cell ?? _selectCoords, MovedSourceCoords);
        if (Draft.Model is not null)
            return CheckUpgradeBuilding();

        // The builder lets every tier of a line that is upgraded in place stand over others; its first tier needs room all the same.
        var cells = BuilderGridRect.Footprint(description, cell ?? _selectCoords, rotation);
        return description.ManageUpgradeFromBuildMenu && !Model.Grid.IsRectFree(BuilderGridModel.Layer.Placement, cells)
            ? CheckBuilding.Place
            : Model.CheckFinishBuilding(description, rotation, cells.Position);
    }

    /// <summary>What leaves no room for the draft, as a term.</summary>
    public string DescribeObstacle()
    {
        foreach (var cell in DraftCells)
        {
            if (!Model.Grid.CheckBuilderAllowanceAt(cell))
                return "builder_notify_outside";
            if (GetBuildingControllerAt(cell) is { } building && building != _movedSourceBuildingController)
                return "ui_destroy_foundament_button_block";
        }

        return LocationController.FindObstacle(DraftCells) switch
        {
            LocationResourceController { ResourceModel.Description.ToolTag: var tool } when tool.StartsWith("axe", StringComparison.Ordinal) =>
                "builder_notify_plants",
            LocationResourceController { ResourceModel.Description.ToolTag: "" } => "builder_notify_find",
            LocationResourceController => "builder_notify_rocks",
            _ => "builder_notify_fixture",
        };
    }

    public bool CanFinishBuilding(BuilderGridPosition? cell = null) => CheckDraft(cell) == CheckBuilding.Ok;

    /// <summary>Pays for the draft and builds it. Check it first.</summary>
    public void FinishBuilding()
    {
        if (Draft is not { BuildingDescriptionView: var description })
            return;
        var building = _builderConsole.BuildBuilding(_selectCoords, Draft.RotationIndex, description, allowPayFromInbox: false);

        // Nobody has to carry to a site what the stores hold already.
        if (building is CollectionBuildingModel { Collection: { CanBeFinalized: true } collection }
            && collection.CanBeFilledFrom(Model.StorageInventories))
        {
            var supply = new CollectionSupply(_builderConsole, building, module: null, BattleController.World);
            supply.BringAll(Model.StorageInventories);
            if (supply.Complete())
                building = _builderConsole.UpgradeBuilding(building, allowPayFromInbox: false, skipConstructionTime: false);
        }

        Ui.BuilderUi.Explain(building);
        if (description is not CollectionBuildingDescription { NextTier: null })
            _manager.AnalyticsManager.SendBuilding(description.Id);
        BattleController.Player.DemandingSave.SetLogicSave();
        HasJustBuilt = true;
    }

    /// <summary>The player takes a step back.</summary>
    public void ForgetBuilt() => HasJustBuilt = false;

    public void StartMovingMode()
    {
        if (Selected is not { } source)
            return;
        DeselectStructure();

        // It waits at its own place for the mouse.
        (_isPointed, _isParked, _lastMouse) = (false, false, Stage.Input.MousePosition);
        _movedSourceBuildingController = source;
        source.SetBuildingVisible(false);
        CreateDraft(source.BuildingDescriptionView, _selectCoords, source.RotationIndex, BuildButtonsUiState.Move, null, keepsView: UsesMouse);
        Draft?.Setup(source.Building);
    }

    /// <summary>Moves the building to its draft. Check it first.</summary>
    public void TranslateBuilding()
    {
        if (_movedSourceBuildingController is not { Building: var building } || Draft is null || MovedSourceCoords is not { } from)
            return;
        _builderConsole.TranslateBuilding(building, from, _selectCoords, Draft.RotationIndex);
        CancelMovingMode();
    }

    /// <summary>The building shows again, selected, wherever its model stands.</summary>
    public void CancelMovingMode()
    {
        if (_movedSourceBuildingController is not { } source)
            return;
        _movedSourceBuildingController = null;
        source.SetBuildingVisible(true);
        SelectStructure(source, follow: true);
    }

    /// <summary>The draft of a scaffold shows what will stand there.</summary>
    private static BuildingDescription Finished(BuildingDescription description) =>
        description is ConstructionBuildingDescription or CollectionBuildingDescription && description.NextTier is { } building
            ? Finished(building)
            : description;

    /// <summary>With a mouse it is in view: the player has a spot in mind, and the ground mustn't move from under it.</summary>
    /// <param name="keepsView">Off if the camera has to go there: there is no mouse, or none of the plot is in view.</param>
    private BuilderGridPosition? FindPlaceFor(BuildingDescription description, out bool keepsView)
    {
        var api = Model.Grid.BattleApi;
        if (UsesMouse)
        {
            var middle = CellUnder(OpenView.Center * new Vector2(Stage.Screen.Width, Stage.Screen.Height));
            var isSeen = (BuilderGridPosition cell) => IsInView(CenterOf(BuilderGridRect.Footprint(description, cell, 0)));
            keepsView = true;
            if (api.FindNearestFreeCoords(SizeOf(_gridRect), description, LocationModel, CenterOf(new(middle, 1, 1)), out var seen, isSeen))
                return seen;
            if (middle.IsInRect(_gridRect))
                return middle;
        }

        keepsView = false;
        return api.FindNearestFreeCoords(SizeOf(_gridRect), description, LocationModel, Pointer, out var nearest)
            ? nearest
            : api.GetFreeCellCoords(LocationModel.Description.GetBuilderGridPosition(Pointer), LocationModel);
    }

    /// <summary>Beside the building that stands there, such as the one that was just placed, until the mouse leaves that.</summary>
    private BuilderGridPosition FindPlaceAtMouse(BuildingDescription description)
    {
        var mouse = Stage.Input.MousePosition;
        var place = DraftPlaceUnder(mouse);
        _isParked = !IsMove && GetBuildingControllerAt(CellUnder(mouse)) is not null && CheckDraft(place) == CheckBuilding.Place
            && Model.Grid.BattleApi.FindNearestFreeCoords(
                SizeOf(_gridRect), description, LocationModel, CenterOf(new BuilderGridRect(place, 1, 1)), out place);
        return place;
    }

    /// <summary>Without a building of the tier before there is nothing to upgrade, and no draft.</summary>
    private void StartUpgradeInPlace(BuildingDescription description, BuildingDescription previous)
    {
        if (LocationModel.Buildings.Values.FirstOrDefault(building => building.Description == previous) is not { } target)
            return;
        var cells = BuilderGridRect.Footprint(target, LocationModel.Description);
        var keepsView = UsesMouse && IsInView(CenterOf(cells));
        CreateDraft(description, cells.Position, target.RotatorRotationIndex, BuildButtonsUiState.Build, target, keepsView);
        ShowZone(cells);
    }

    private void CreateDraft(
        BuildingDescription description, BuilderGridPosition cell, int rotationIndex, BuildButtonsUiState state, BuildingModel? upgraded,
        bool keepsView)
    {
        if ((Draft = InstantiateStructure(description, Finished(description).View, BuilderContainer.DraftsTransform)) is null)
            return;
        Draft.SetupDraft(upgraded);
        Draft.RotationIndex = rotationIndex;
        Draft.ApplyRotation(instant: true);
        var isAtMouse = _isPointed && upgraded is null && !Stage.AnyPointerOver();
        keepsView |= isAtMouse;
        MoveDraft(isAtMouse ? FindPlaceAtMouse(description) : cell, follow: !keepsView);
        if (!keepsView)
            CameraSystem.SmoothPanTo(_followPosition, CameraPanDuration);
        TakeHold(Draft, state);
    }

    private void PointDraftAt(BuilderGridPosition cell, bool follow)
    {
        if (Draft is { Model: null } && Model.Grid.BattleApi.CheckAvailable(cell, LocationModel, checkFree: true, MovedSourceCoords))
            MoveDraft(cell, follow);
    }

    private void MoveDraft(BuilderGridPosition cell, bool follow)
    {
        if (Draft is null)
            return;
        _selectCoords = cell;
        TurnAlongRow();
        Draft.Transform.Position = CenterOf(DraftCells);
        if (follow)
            SetFollowPosition(Draft.Transform.Position);
        ObstructionHighlight.ResetObstructions();
        UpdateDraftStateDependencies();
    }

    private void UpdateDraftStateDependencies()
    {
        if (Draft is null)
            return;
        _draftUpdateTs = Stage.Time.Now;
        var (cells, isGood) = (DraftCells, CanFinishBuilding());
        BuilderGrid.UpdatePlacementGrid(
            _gridRect, cells, isGood, Draft.BuildingDescriptionView.HasFreeZone, _movedSourceBuildingController?.Model);
        UpdateElectricityZone();
        LocationController.LocationDecorVisibility.SetHiddenByDraft(cells.Position, cells.SizeX, cells.SizeZ);
        Draft.ChangeMaterials(isGood ? MaterialSet.DraftAvailable : MaterialSet.DraftUnavailable);
        Ui.BuildButtons.UpdateState();
    }

    private void DestroyDraft()
    {
        if (Draft is null)
            return;
        Draft.DestroyObject(playAnim: false);
        Draft = null;
        BuilderGrid.Placement.HideAll();
        LocationController.LocationDecorVisibility.SetHiddenByDraft(BuilderGridPosition.None, 0, 0);
        ShowZone(_gridRect);
        LetGo();
    }
}
