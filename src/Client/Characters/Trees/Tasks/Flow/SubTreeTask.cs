using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Works with another tree, by default one of the same object.</summary>
public abstract class SubTreeTask : BrkAction
{
    public SharedString subTreeName = new();

    protected SubTreeState SubTree { get; } = new();

    public override void OnStart() => SubTree.Actualize(Owner, subTreeName.Value);

    public override void OnBehaviorComplete() => SubTree.ClearBehaviorRelatedRefs();
}
