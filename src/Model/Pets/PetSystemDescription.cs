/*
 * Fills two lookups in one pass over the pet prototypes when it is constructed. Both stay as they
 * were built, so prototypes added to the references later are not found.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Pets;

/// <summary>Finds the kind of pet that has a skin or can do a task.</summary>
public sealed class PetSystemDescription
{
    private readonly Dictionary<WorkTaskDescription, ProtoPetDescription> _firstProtoPetByWorkTask = [];

    public PetSystemDescription(References references)
    {
        foreach (var protoPet in references.ProtoPets.Values)
        {
            // The indexer overwrites, so the last prototype with a skin wins, while TryAdd keeps
            // the first prototype for a task.
            SkinToProtoPetMap[protoPet.PetSkin] = protoPet;
            foreach (var task in protoPet.ProtoWorkTasks)
                _firstProtoPetByWorkTask.TryAdd(task.WorkTask, protoPet);
        }
    }

    public Dictionary<PetSkinDescription, ProtoPetDescription> SkinToProtoPetMap { get; } = [];

    public ProtoPetDescription? GetFirstProtoPetByWorkTask(WorkTaskDescription? workTask) =>
        workTask is null ? null : _firstProtoPetByWorkTask.GetValueOrDefault(workTask);
}
