using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The tuning of the planner that tells working pets what to do.</summary>
public sealed class MasterMindV2Description(RawNode node, References references)
{
    /// <summary>The bonus for a pet that stays at the work it does.</summary>
    public float DisruptingWorkerAllocationWeight { get; } = node.GetFloat("disrupting_worker_allocation_weight");

    /// <summary>A further bonus for work just begun, which fades in <see cref="MagneticWorkerAllocationTime"/> seconds.</summary>
    public float MagneticWorkerAllocationWeight { get; } = node.GetFloat("magnetic_worker_allocation_weight");

    public float MagneticWorkerAllocationTime { get; } = node.GetFloat("magnetic_worker_allocation_time");
    public int ElectricityGeneratorAddPriority { get; } = node.GetInt("electricity_generator_add_priority");
    public MasterMindV2CharacterWorkerDescription CharacterWorker { get; } = new(references);
}

/// <summary>The work tasks that the planner names itself.</summary>
public sealed class MasterMindV2CharacterWorkerDescription(References references)
{
    public WorkTaskDescription ConsumeWorkTask { get; } = references.WorkTasks["consume"];
}
