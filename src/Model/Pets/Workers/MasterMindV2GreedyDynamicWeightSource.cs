/*
 * Copies a snapshot's targets and workers, then answers weight queries about them by list
 * position. SetPhantomWorld has to run for each new snapshot before any weight is asked for, or
 * the indexes would point into the old one.
 */
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Shared.Selection;

namespace Murvel.Model.Pets;

/// <summary>
/// Weighs pets for targets. The target's priority dominates; specialists beat pets with many skills, a higher level helps, and a
/// pet tends to stay where it works.
/// </summary>
public sealed class MasterMindV2GreedyDynamicWeightSource : IGreedyDynamicWeightSource
{
    private const float SkillWeight = 5;

    private readonly List<MasterMindV2PhantomObject> _targets = [];
    private readonly List<(PetModel Pet, WorkModel? Allocation, float MagneticWeight)> _items = [];

    public void SetPhantomWorld(MasterMindV2PhantomWorld phantomWorld)
    {
        _targets.Clear();
        // Targets go in before the workers, because FindAllocation searches them.
        _targets.AddRange(phantomWorld.PhantomObjects);
        _items.Clear();
        foreach (var worker in phantomWorld.PhantomWorkers)
        {
            var pet = worker.Worker;
            var allocation = pet.Worker.IsActiveWork ? FindAllocation(pet.CharacterModel) : null;
            bool isHeld = allocation is not null && !phantomWorld.InterruptMagnetic;
            // Interrupting takes away only the fading bonus; the one for staying at the same work
            // remains.
            _items.Add((pet, allocation, isHeld ? pet.GetMagneticWorkerAllocationWeight(phantomWorld.PhantomDayNight.TsNow) : 0));
        }
    }

    public float PlaceWeight(int placeIndex) => _targets[placeIndex].WorkTaskPriority;

    public bool TryGetPairWeight(int itemIndex, int placeIndex, out float weight)
    {
        var (pet, allocation, magneticWeight) = _items[itemIndex];
        var target = _targets[placeIndex];
        weight = 0;
        if (!target.WorkTask.EnabledForAll && !pet.WorkTasks.ContainsKey(target.WorkTask))
            return false;

        // With a modifier of 2 and priority 10, a pet with three tasks weighs -15 + 10 + 10 = 5,
        // and one with a single task 15.
        weight = -SkillWeight * pet.WorkTasks.Count;
        if (!target.WorkTask.EnabledForAll)
            weight += SkillWeight * Math.Max(0, (float)pet.GetWorkSpeedModifier(target.WorkTask));
        // A pet without active work has a null allocation, which matches no target's work, so it
        // gets no bonus.
        if (target.Work == allocation)
            weight += pet.GetDisruptingWorkerAllocationWeight() + magneticWeight;
        weight += target.WorkTaskPriority;
        return true;
    }

    private WorkModel? FindAllocation(CharacterModel character)
    {
        foreach (var target in _targets)
        {
            if (target.Work.Workers.Contains(character))
                return target.Work;
        }

        return null;
    }
}
