using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>What it takes to raise a tier: time on the clock, or work.</summary>
public sealed class ConstructionDescription(RawNode node, References references)
{
    /// <summary>Seconds.</summary>
    public int Time { get; } = node.GetInt("time");

    public WorkTaskDescription? WorkTask { get; } =
        node.ContainsKey("work_task") ? references.WorkTasks[node.GetString("work_task")] : null;

    /// <summary>It advances only while somebody works on it.</summary>
    public bool ManualConstruction => WorkTask is not null;
}
