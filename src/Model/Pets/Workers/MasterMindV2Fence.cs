namespace Murvel.Model.Pets;

/// <summary>What the planner has decided for one worker: to work at a target, to eat, to wait for the feeder, or to idle.</summary>
/// <param name="Source">The index of the worker.</param>
/// <param name="PredictionTime">Seconds of work at speed 1, of eating, or until the time of day changes.</param>
public readonly record struct MasterMindV2Fence(int Source, float PredictionTime)
{
    /// <summary>The index of the target; -1 unless it works.</summary>
    public int Target { get; init; } = -1;

    public bool Feed { get; init; }
    public bool Idle { get; init; }
    public bool WaitFeed { get; init; }
    public float Speed { get; init; } = 1;

    /// <summary>Seconds for which the worker can keep it up.</summary>
    public float SourceLimitPredictionTime { get; init; }

    /// <summary>Seconds for which the decision holds.</summary>
    public float DistributedPredictionTime { get; init; }

    /// <summary>-1 unless the worker was matched to the target by weight.</summary>
    public float PairWeight { get; init; } = -1;
}
