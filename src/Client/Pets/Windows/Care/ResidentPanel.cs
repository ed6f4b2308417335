/*
 * Shows one resident's workplace and offers to unbind it, bind it again, send it away or take it
 * along. Init wires the buttons, and Show chooses the pet and looks up its workbench. Refresh then
 * derives the label and the state of the three buttons from those two fields. Clicks act on the
 * same fields, so they must stay in step with each other.
 */
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Where the chosen resident of a house works. It can be taken off that work, and put back while it stays chosen.</summary>
public sealed class ResidentPanel : HudPart
{
    [Authored] private Text _label;
    [Authored] private SetPetWorkerButtonController _workerButton;
    [Authored] private TakePetButtonController _takeButton;
    [Authored] private Button _leaveButton;

    private PocketPetUseButtonStrategy _pocket = null!;
    private PetModel? _pet;
    /// <summary>
    /// Looked up only when another pet is chosen. It outlives the unbinding, which is how the pet
    /// can be put back to the same place.
    /// </summary>
    private WorkbenchBuildingModel? _workbench;

    private PetWorkersModel Workers => Player.Pets.PetWorkers;

    public void Init(GameManager manager, PetListWidget residents)
    {
        Init(manager);
        _pocket = new(World, new PetConsolePocketPetsHelper(manager, residents));
        _workerButton.Init();
        _takeButton.Init(World);
        Listen(_workerButton, nameof(_workerButton.ButtonClicked), ToggleWork);
        Listen(_leaveButton, nameof(Button.Clicked), OnLeaveClick);
        // The state is asked for at the click, so it fits the pet chosen by then and not the one
        // at Init.
        Listen(_takeButton, nameof(_takeButton.ButtonClicked), () => _pocket.GetState(_pet).OnUse?.Invoke());
    }

    public void Show(PetModel? pet)
    {
        // Showing the same pet again keeps the remembered workbench, since a new lookup for a pet
        // taken off its work could lose it.
        if (pet != _pet)
        {
            _pet = pet;
            Workers.TryFindWorkbenchBuilding(pet?.WorkbenchInstanceId, out _workbench);
        }
        Refresh();
    }

    public void Refresh()
    {
        // With no pet the comparison of null with false is true, so the button carries the text
        // for removing a worker, but it is blocked below.
        var isWorker = _pet?.IsBoundWithWorkbench != false;
        _label.SetLocalizedText(_pet is null ? "ui_murvel_house_hint".ToLocalized()
            : isWorker && _workbench is not null ? "ui_murvel_house_works_at".ToLocalized(_pet.Name, _workbench.Description.GetName())
            : "ui_murvel_house_no_work".ToLocalized(_pet.Name));
        _workerButton.SetWorker(isWorker);
        // Needs a workbench as well as a pet: a resident that had no work when chosen has nothing
        // to be put back to.
        _workerButton.SetAvailable(_pet is null || _workbench is null ? "ui_pet_choose" : null);
        _leaveButton.SetBlocked(_pet is null ? "ui_pet_choose".ToLocalized() : null);
        _takeButton.SetReason(GetTakeReason(), _pet is { InPocket: true });
    }

    /// <summary>
    /// A usable pocket action wins over the other checks, and it covers returning a pet as well as
    /// taking it. Only without one is the pocket's own answer turned into a reason for the tooltip.
    /// </summary>
    private TakePetReason GetTakeReason() => _pet is null ? TakePetReason.Disabled
        : _pocket.GetState(_pet).OnUse is not null ? TakePetReason.CanTake
        : Player.Pets.PetPocket.CanAddNewToPocket(_pet) switch
        {
            AvailableSetToPocketResult.CurrentWorker or AvailableSetToPocketResult.DuplicatedProtoPet => TakePetReason.IsActive,
            AvailableSetToPocketResult.CurrentWorkerButNotHome or AvailableSetToPocketResult.UnavailableOutHome => TakePetReason.TooFar,
            _ => TakePetReason.Disabled,
        };

    private void OnLeaveClick()
    {
        Manager.SoundManager.PlayClickSound();
        if (_pet is not null)
            Manager.DialogsManager.Get<PetEnclosureLeaveDialog>()?.Show(_pet);
    }

    private void ToggleWork()
    {
        Manager.SoundManager.PlayClickSound();
        // A bound pet is freed; otherwise it goes back to the remembered workbench. With no pet or
        // no workbench, only the sound and the refresh are left.
        if (_pet is { IsBoundWithWorkbench: true })
            Workers.ClearBoundWorkbench(_pet);
        else if (_pet is not null && _workbench is not null)
            WorkerAssignmentTooltipItemController.AttachToWorkbench(Manager, _pet, _workbench);
        Refresh();
    }
}
