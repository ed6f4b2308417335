namespace Murvel.Platform.Behaviors.Composites;

/// <summary>Runs all its children side by side until all have succeeded or one fails.</summary>
public sealed class ParallelSequence : CompositeTask
{
    public override bool RunsTogether => true;

    public override BehaviorStatus OverrideStatus()
    {
        var result = BehaviorStatus.Success;
        foreach (var child in Children)
        {
            if (child.Status == BehaviorStatus.Failure)
                return BehaviorStatus.Failure;
            if (child.Status != BehaviorStatus.Success && !child.IsDisabled)
                result = BehaviorStatus.Running;
        }
        return result;
    }
}
