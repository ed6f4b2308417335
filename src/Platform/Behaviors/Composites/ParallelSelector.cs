namespace Murvel.Platform.Behaviors.Composites;

/// <summary>Runs all its children side by side until one succeeds or all have failed.</summary>
public sealed class ParallelSelector : CompositeTask
{
    public override bool RunsTogether => true;

    public override BehaviorStatus OverrideStatus()
    {
        var result = BehaviorStatus.Failure;
        foreach (var child in Children)
        {
            if (child.Status == BehaviorStatus.Success)
                return BehaviorStatus.Success;
            if (child.Status != BehaviorStatus.Failure && !child.IsDisabled)
                result = BehaviorStatus.Running;
        }
        return result;
    }
}
