/*
 * Shows one pet as a row whose button binds it to the workbench or frees it. Init comes first and
 * once; Setup then fills the row, and may do so again for another pet. IsBoundHere picks the
 * caption, the key and the action of a click, while CanAttach only blocks the button. A click
 * doesn't redraw the row, which keeps its look until the next Setup.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>One of the player's murvels, with the button that puts it to work or takes it off.</summary>
public sealed class WorkerAssignmentTooltipItemController : ControllerBase, IInstantiableUiElement
{
    [Authored] private WorkerCard _card;
    [Authored] private Text _name;
    [Authored] private Text _workStatus;
    [Authored] private Color _workStatusFreeColor;
    [Authored] private Color _workStatusOccupiedColor;
    [Authored] private Button _button;
    [Authored] private Text _buttonText;
    [Authored] private SceneObject _assignKey;
    [Authored] private SceneObject _removeKey;

    private GameManager _manager = null!;
    private WorkbenchBuildingModel _building = null!;

    [NotAuthored] public PetModel Pet { get; private set; } = null!;

    private PetWorkersModel Workers => _manager.RunningPlayer.Pets.PetWorkers;

    private bool IsBoundHere => Pet.WorkbenchInstanceId == _building.InstanceId;

    /// <summary>At home a worker needs a bed in a house of its element; it may have that of the one whom it replaces.</summary>
    private bool CanAttach
    {
        get
        {
            var element = Pet.AvatarDescription.Element;
            // Distinct keeps a pet that is itself the bound one from being counted twice. With 3
            // of 3 beds taken, replacing a worker housed in this element frees 1, and 3 - 1 < 3
            // allows it; if that worker lives in another element's house, 3 - 0 < 3 fails.
            var freed = ((PetModel?[])[Pet, Workers.GetBoundPet(_building)]).Distinct()
                .Count(pet => Workers.GetWorkerHouseDescription(pet) is { } house && house.Element == element);
            return !Workers.IsBuildingOnHomeLocation(_building)
                || Workers.GetOccupiedForElement(element) - freed < Workers.GetCapacityForElement(element);
        }
    }

    public static void AttachToWorkbench(GameManager manager, PetModel pet, WorkbenchBuildingModel building)
    {
        var workers = manager.RunningPlayer.Pets.PetWorkers;
        // The former worker is cleared before the new one is bound; CanAttach has already counted
        // that one's bed as free.
        workers.ClearOtherWorkersBoundTo(building, pet);
        workers.SetWorkerBoundWorkbench(pet, building);
    }

    public void Init(GameManager manager)
    {
        _manager = manager;
        // Listened to here and not in Setup, which can run many times and would add a listener
        // each time.
        Listen(_button, nameof(Button.Clicked), OnClick);
    }

    public void Setup(WorkbenchBuildingModel building, WorkTaskDescription task, PetModel pet)
    {
        (_building, Pet) = (building, pet);
        _card.Show(pet, task);
        _name.SetLocalizedText(pet.Name);
        // The pocket is tested first, so a pet that is both in it and bound reads as a fighter.
        _workStatus.Term = pet.InPocket ? "ui_workbench_worker_list_status_fighter"
            : pet.IsBoundWithWorkbench ? "ui_workbench_worker_list_status_busy"
            : "ui_workbench_worker_list_status_free";
        _workStatus.Color = pet.InPocket || pet.IsBoundWithWorkbench ? _workStatusOccupiedColor : _workStatusFreeColor;
        _buttonText.Term = IsBoundHere ? "ui_workbench_worker_remove" : "ui_workbench_worker_attach";
        _assignKey.SetActive(!IsBoundHere);
        _removeKey.SetActive(IsBoundHere);
        // A pet bound here is not blocked, so it can be taken off even when the houses are full.
        _button.SetBlocked(IsBoundHere || CanAttach ? null : "ui_workbench_worker_no_house".ToLocalized(FindHouse()?.GetName() ?? ""));
    }

    /// <summary>The first kind of house that has beds for it.</summary>
    private BuildingDescription? FindHouse() => _manager.RunningWorld.References.Buildings.Values.OfType<MurvelHouseBuildingDescription>()
        .FirstOrDefault(house => house.Element == Pet.AvatarDescription.Element);

    private void OnClick()
    {
        // Copied because the confirmation can come after Setup has given this row another pet.
        var (pet, building) = (Pet, _building);
        if (IsBoundHere)
            Workers.ClearBoundWorkbench(pet);
        else if (!pet.InPocket)
            AttachToWorkbench(_manager, pet, building);
        else
        {
            // A pet in the pocket is attached only once the player confirms; if the dialog can't
            // be had, nothing changes.
            _manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowLocalizedConfirmCancel(
                "mur_ui_console_replace_title".ToLocalized(), "mur_ui_console_replace_worker".ToLocalized(pet.Name),
                () => AttachToWorkbench(_manager, pet, building));
        }
    }
}
