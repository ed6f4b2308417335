using System.Collections;
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Routines;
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
    private const float TurnDuration = 0.3f;
    private const double DraftUpdatePeriod = 1.2;

    /// <summary>The lowest cell of the draft, or of the selected building.</summary>
    private BuilderGridPosition _selectCoords;
    private BuildingController? _movedSourceBuildingController;
    private double _draftUpdateTs;

    public event Action? OnBuildingCanceled;

    [NotAuthored]
    public BuildingController? Draft { get; private set; }

    public bool HasDraft => Draft is not null;

    public bool IsMove => _movedSourceBuildingController is not null;

    public BuilderGridRect DraftCells =>
        Draft is null ? default : BuilderGridRect.Footprint(Draft.BuildingDescriptionView, _selectCoords, Draft.RotationIndex);

    private BuilderGridPosition? MovedSourceCoords => _movedSourceBuildingController?.Building.GetGridPosition(LocationModel.Description);

    public string? GetCurrentBuildingId() => Draft?.BuildingDescriptionView.Id;

    public Vector3 GetDraftPosition() => Draft?.Transform.Position ?? default;

    /// <summary>Puts a draft on the place nearest to the player where it fits. Without any there is none.</summary>
    public void StartBuilding(BuildingDescription description)
    {
        ResetEditing();
        if (description is { ManageUpgradeFromBuildMenu: true, PrevTier: { } previous })
            StartUpgradeInPlace(description, previous);
        else if (FindPlaceFor(description) is { } cell)
            CreateDraft(description, cell, 0, BuildButtonsUiState.Build, null);
    }

    public void CancelBuilding()
    {
        DestroyDraft();
        OnBuildingCanceled?.Invoke();
    }

    /// <summary>Puts the draft on the place that a lesson shows.</summary>
    public void TutorialMoveDraft(BuilderGridPosition cell)
    {
        // The view mustn't first go where the draft began.
        CameraSystem.CancelSmoothPan();
        MoveDraft(cell, follow: true);
    }

    public void RotateBuilding()
    {
        if (Draft is null)
            return;
        Draft.TurnRotatorRotation(instant: false);
        Draft.Transform.Position = CenterOf(DraftCells);
        Run(CheckTurnedDraft());
    }

    /// <summary>What stands against building, moving or upgrading as the draft shows it.</summary>
    /// <param name="cell">Asks for another place than the draft's.</param>
    public CheckBuilding CheckDraft(BuilderGridPosition? cell = null)
    {
        if (Draft is not { BuildingDescriptionView: var description, RotationIndex: var rotation })
            return CheckBuilding.Error;
        if (IsMove)
            return Model.CheckTranslateBuilding(description, rotation, cell ?? _selectCoords, MovedSourceCoords);
        return Draft.Model is null ? Model.CheckFinishBuilding(description, rotation, cell ?? _selectCoords) : CheckUpgradeBuilding();
    }

    /// <summary>Nothing stands against the draft, or against one on another cell.</summary>
    public bool CanFinishBuilding(BuilderGridPosition? cell = null)
    {
        if (Draft is not { BuildingDescriptionView: var description, RotationIndex: var rotation })
            return false;
        return Draft.Model is null || IsMove
            ? Model.CanFinishBuilding(description, rotation, cell ?? _selectCoords, _selectCoords, IsMove, MovedSourceCoords)
            : CheckUpgradeBuilding() == CheckBuilding.Ok;
    }

    /// <summary>Pays for the draft and builds it. Check it first.</summary>
    public void FinishBuilding()
    {
        if (Draft is not { BuildingDescriptionView: var description })
            return;
        _builderConsole.BuildBuilding(_selectCoords, Draft.RotationIndex, description, allowPayFromInbox: false);
        if (description is not CollectionBuildingDescription { NextTier: null })
            _manager.AnalyticsManager.SendBuilding(description.Id);
    }

    public void StartMovingMode()
    {
        if (Selected is not { } source)
            return;
        DeselectStructure();
        _movedSourceBuildingController = source;
        source.SetBuildingVisible(false);
        CreateDraft(source.BuildingDescriptionView, _selectCoords, source.RotationIndex, BuildButtonsUiState.Move, null);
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

    private BuilderGridPosition? FindPlaceFor(BuildingDescription description)
    {
        var api = Model.Grid.BattleApi;
        return api.FindNearestFreeCoords(SizeOf(_gridRect), description, LocationModel, BattleController.PlayerCharacter.Transform.Position, out var cell)
            ? cell
            : api.GetFreeCellCoords(CellUnder(OpenMiddle * new Vector2(Stage.Screen.Width, Stage.Screen.Height)), LocationModel);
    }

    /// <summary>Without a building of the tier before there is nothing to upgrade, and no draft.</summary>
    private void StartUpgradeInPlace(BuildingDescription description, BuildingDescription previous)
    {
        if (LocationModel.Buildings.Values.FirstOrDefault(building => building.Description == previous) is not { } target)
            return;
        var location = LocationModel.Description;
        CreateDraft(description, target.GetGridPosition(location), target.RotatorRotationIndex, BuildButtonsUiState.Edit, target);
        target.GetBuildingGeometry(location, _foundationGridRenderer.Transform.Position.Y, out var border, out var center, out var size);
        SetupFoundationGridView(center, size);
        SetBuilderBorderActive(border, active: true);
    }

    private void CreateDraft(
        BuildingDescription description, BuilderGridPosition cell, int rotationIndex, BuildButtonsUiState state, BuildingModel? upgraded)
    {
        if ((Draft = InstantiateStructure(description, BuilderContainer.DraftsTransform)) is null)
            return;
        Draft.SetupDraft(upgraded);
        Draft.RotationIndex = rotationIndex;
        Draft.ApplyRotation(instant: true);
        MoveDraft(cell, follow: true);
        CameraSystem.SmoothPanTo(_followPosition, CameraPanDuration);
        TakeHold(Draft, state);
    }

    /// <summary>Returns false for a cell on which nothing can stand. A draft with a place of its own never moves.</summary>
    private bool PointDraftAt(BuilderGridPosition cell, bool follow)
    {
        if (Draft is not { Model: null })
            return true;
        if (!Model.Grid.BattleApi.CheckAvailable(cell, LocationModel, checkFree: true, MovedSourceCoords))
            return false;
        MoveDraft(cell, follow);
        return true;
    }

    private void MoveDraft(BuilderGridPosition cell, bool follow)
    {
        if (Draft is null)
            return;
        _selectCoords = cell;
        Draft.Transform.Position = CenterOf(DraftCells);
        if (follow)
            SetFollowPosition(Draft.Transform.Position);
        UpdateDraftStateDependencies();
    }

    /// <summary>Once it has turned.</summary>
    private IEnumerator CheckTurnedDraft()
    {
        yield return Wait.Seconds(TurnDuration);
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
        ShowZone();
        LetGo();
    }
}
