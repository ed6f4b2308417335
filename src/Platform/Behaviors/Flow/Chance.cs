namespace Murvel.Platform.Behaviors.Flow;

/// <summary>Succeeds with a probability from 0 to 1. It is no condition, so a composite never draws again.</summary>
public sealed class Chance : ActionTask
{
    public SharedFloat probability = new() { Value = 0.5f };

    public override BehaviorStatus OnUpdate() => (Owner!.Stage.Random.Value < probability.Value).ToStatus();
}
