/*
 * Writes the enum name of the found tree's ExecutionStatus, such as "Inactive", into a shared
 * string; without a tree it fails and leaves the string as it was.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the name of another tree's status.</summary>
public sealed class BrkGetBehaviorTreeInfo : SubTreeTask
{
    public SharedString executionStatus = new();

    public override BehaviorStatus OnUpdate()
    {
        if (SubTree.Behavior is not { } tree)
            return BehaviorStatus.Failure;
        executionStatus.Value = tree.ExecutionStatus.ToString();
        return BehaviorStatus.Success;
    }
}
