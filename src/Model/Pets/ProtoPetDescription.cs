/*
 * Reads one kind of pet from its data node, swaps the ids of its skin and tasks for shared
 * objects, and then checks the result. The duplicate check comes last because it needs the
 * finished task list.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Pets;

/// <summary>A kind of pet: its skin, the work it can do and its ability.</summary>
public sealed class ProtoPetDescription : Description
{
    public ProtoPetDescription(string id, RawNode node, References references)
        : base(id)
    {
        Version = node.GetVersion();
        PetSkin = references.PetsSkins[node.GetString("pet_skin_id")];
        CatchPrevented = node.GetBool("catch_prevented");
        // OrderBy is stable, so tasks with equal sorting values keep their order from the data.
        ProtoWorkTasks =
        [
            .. node.GetNodeList("proto_work_tasks")
                .Select(entry => new ProtoWorkTaskDescription(entry, references))
                .OrderBy(task => task.WorkTask.View.Sorting),
        ];
        EatingSpeed = node.GetInt("eating_speed");
        MurvelAbilityId = node.GetId<MurvelAbilityDescription>("murvel_ability_id");

        node.Require(node.ContainsKey("version"), "version", "a kind of pet needs one");
        // Levels are ignored here: one task listed at two levels makes two entries but one
        // distinct task, and the requirement fails.
        node.Require(
            ProtoWorkTasks.DistinctBy(task => task.WorkTask).Count() == ProtoWorkTasks.Count, "proto_work_tasks", "names a task twice");
    }

    public Version Version { get; }
    public PetSkinDescription PetSkin { get; }
    public bool CatchPrevented { get; }
    public List<ProtoWorkTaskDescription> ProtoWorkTasks { get; }

    /// <summary>Food a second; 0 for the slowest.</summary>
    public int EatingSpeed { get; }

    public string MurvelAbilityId { get; }
}
