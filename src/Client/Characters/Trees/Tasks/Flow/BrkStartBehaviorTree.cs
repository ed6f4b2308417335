/*
 * Enables the tree, hands it the arguments in the same tick and succeeds without subscribing to
 * its end; fails without a tree.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Starts another tree and goes on.</summary>
public sealed class BrkStartBehaviorTree : SubTreeTask
{
    public SharedNamedVariable[] variables = [];

    public override BehaviorStatus OnUpdate()
    {
        SubTree.Behavior?.EnableBehavior();
        SubTree.PassArgumentVariables(variables);
        return (SubTree.Behavior is not null).ToStatus();
    }
}
