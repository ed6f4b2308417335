using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stands for a task of newer design data that this build doesn't have. It fails.</summary>
public sealed class UnknownTask : ActionTask
{
    public string JSONSerialization { get; init; } = "";

    public override BehaviorStatus OnUpdate() => BehaviorStatus.Failure;
}

/// <summary>An <see cref="UnknownTask"/> with children, which never run.</summary>
public sealed class UnknownParentTask : ParentTask
{
    public string JSONSerialization { get; init; } = "";

    public override bool CanExecute() => false;

    public override BehaviorStatus OverrideStatus(BehaviorStatus status) => BehaviorStatus.Failure;
}
