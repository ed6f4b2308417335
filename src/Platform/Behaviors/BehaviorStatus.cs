namespace Murvel.Platform.Behaviors;

/// <summary>How a task, or a whole tree, stands.</summary>
public enum BehaviorStatus
{
    /// <summary>It didn't run, or was broken off.</summary>
    Inactive,
    Failure,
    Success,
    Running,
}

public static class BehaviorStatusExtension
{
    public static BehaviorStatus ToStatus(this bool succeeded) => succeeded ? BehaviorStatus.Success : BehaviorStatus.Failure;
}
