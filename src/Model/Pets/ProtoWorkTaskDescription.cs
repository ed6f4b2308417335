using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>A task that a kind of pet can do, and its level in it at the first rank.</summary>
public sealed class ProtoWorkTaskDescription(RawNode node, References references)
{
    public WorkTaskDescription WorkTask { get; } = references.WorkTasks[node.GetString("work_task_id")];
    public WorkTaskLevelDescription Level { get; } = references.WorkTasksLevels[node.GetString("work_task_level")];
}

/// <summary>A kind of pet as an entry of a weighted draw.</summary>
public readonly record struct ProtoPetWeightHolder(ProtoPetDescription ProtoPet, float Weight);
