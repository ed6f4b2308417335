/*
 * Steps the crafting of workers whose workbench stands in another location, without any view. Each
 * binding pairs a worker with its workbench, and Update starts or resumes the craft and moves it
 * on. Adding does not look for an earlier binding of the same pet, so callers remove that first.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Pets;

/// <summary>Workers whose workbenches stand in other locations. While the player is at home they work without a body.</summary>
internal sealed class RemoteWorkers(World world)
{
    private readonly List<(PetModel Worker, WorkbenchBuildingModel Workbench)> _bindings = [];

    public void TryAddRemoteBinding(PetModel pet)
    {
        if (world.GlobalMap.TryFindRemoteWorkbench(pet.WorkbenchInstanceId, out var workbench))
        {
            _bindings.Add((pet, workbench));
            return;
        }

        GameLog.Error(
            $"PetWorkersController: remote workbench not found for pet {pet.PetInstanceId}, " +
            $"instanceId={pet.WorkbenchInstanceId}. Clearing stale binding.");
        // The pet counts as unbound from here on, instead of pointing to a workbench that cannot
        // be found.
        world.Player.Pets.PetWorkers.ClearBoundWorkbench(pet);
    }

    public void RemoveRemoteBinding(PetModel pet)
    {
        // Finish is called only if there was a binding, because this also runs for pets with a
        // body, whose own craft must go on.
        if (_bindings.RemoveAll(binding => binding.Worker == pet) > 0)
            pet.CharacterModel.ActionApi.ManualCraftActionApi.Finish();
    }

    public void Update(double dt)
    {
        for (var i = 0; i < _bindings.Count; i++)
        {
            var (worker, workbench) = _bindings[i];
            var craft = worker.CharacterModel.ActionApi.ManualCraftActionApi;
            // True on the first update of a binding, and again whenever the craft has lost its
            // workbench or turned to another; the work is then set up anew.
            if (craft.CurrentBuilding != workbench)
            {
                worker.CharacterModel.ActionApi.Clear();
                worker.Worker.SetCurrentWork(workbench.Workbench.Description.WorkTask, workbench);
                craft.Activate(workbench);
            }

            craft.Step(dt, out var finished);
            if (finished)
                craft.Finish();
        }
    }

    public void Dispose()
    {
        // Goes through RemoveRemoteBinding so that each craft is finished; every call shortens the
        // list, which ends the loop.
        while (_bindings is [.., var last])
            RemoveRemoteBinding(last.Worker);
    }
}
