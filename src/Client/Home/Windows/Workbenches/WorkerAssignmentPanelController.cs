using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The murvel that works at a workbench, or the kind that could. A click lists those who can.</summary>
public sealed class WorkerAssignmentPanelController : WorkbenchPart, ITooltipInfoProvider, ITooltipShowHandler
{
    [Authored] private WorkerCard _workerCard;
    [Authored] private Text _name;

    private PetModel? _displayedPet;

    private PetWorkersModel Workers => World.Player.Pets.PetWorkers;

    public ITooltipModel? GetTooltipModel() => Building is null ? null : new WorkerAssignmentTooltipModel(Location, Building);

    /// <summary>Keys belong to the list, and not to the workbench behind it.</summary>
    public void OnTooltipShown() => Manager.UiManager.TooltipsController.Shown?.TakeFocus();

    protected override void OnBind()
    {
        Follow(Building?.Work, nameof(WorkModel.WorkersChanged), (Vector3 _, bool _) => Refresh());
        Follow(Workers, nameof(Workers.WorkerChanged), (PetModel _) => Refresh());
    }

    protected override void OnHide() => _displayedPet = null;

    protected override void Refresh()
    {
        Owner.SetActive(Building is { Description.HideWorkerAssignmentPanel: false });
        if (Building is not { Workbench.Description.WorkTask: { } task } building)
            return;
        _displayedPet = ResolveDisplayedPet(building, task);
        _name.SetLocalizedText(_displayedPet?.Name ?? "ui_workbench_worker_assign".ToLocalized());
        if (_displayedPet is { } pet)
            _workerCard.Show(pet, task);
        else
            _workerCard.ShowVacancy(World.References.PetSystem.GetFirstProtoPetByWorkTask(task)?.PetSkin, task);
    }

    /// <summary>The most skilled of its own murvels that are at work; among equals the one that is shown stays.</summary>
    private PetModel? ResolveDisplayedPet(WorkbenchBuildingModel building, WorkTaskDescription task)
    {
        if (building.Work is not { } work)
            return Workers.GetAssignedPet(building);
        return work.Workers
            .Select(static worker => worker.TryGetPetModel(out var pet) ? pet : null)
            .Where(pet => pet?.WorkbenchInstanceId == building.InstanceId)
            .MaxBy(pet => (pet!.WorkTasks.GetValueOrDefault(task)?.Level ?? 0, pet == _displayedPet)) ?? Workers.GetBoundPet(building);
    }
}
