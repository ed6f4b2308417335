/*
 * Copies the listed variables from the tree found in OnStart within one tick, and fails if there
 * was no tree.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Copies variables of another tree.</summary>
public sealed class BrkReadBehaviorTree : SubTreeTask
{
    public SharedNamedVariable[] readVariables = [];

    public override BehaviorStatus OnUpdate()
    {
        SubTree.PassOutputVariables(readVariables);
        return (SubTree.Behavior is not null).ToStatus();
    }
}
