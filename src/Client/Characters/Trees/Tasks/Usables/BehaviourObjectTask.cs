/*
 * Casts a use target variable to BehaviourObjectController and hands it to Apply, succeeding only
 * if the cast works. Require is static so that conditions outside this hierarchy can share the
 * check.
 */
using Murvel.Client.Places;
using Murvel.Model.Places;

namespace Murvel.Client.Characters;

/// <summary>Does something with a behaviour object, and fails for any other use target.</summary>
public abstract class BehaviourObjectTask : InstantAction
{
    public SharedBrkUseTargetVariable behaviourObject = new();

    internal static BehaviourObjectController? Require(SharedBrkUseTargetVariable variable, object task)
    {
        // An empty variable passes without a message; only a target of another type is logged.
        if (variable.Unwrap is not (null or BehaviourObjectController))
            DevelopmentBuild.Error($"BehaviorDesigner: {task.GetType().Name} error behaviour_object parameter is not a behaviour_object.");
        return variable.Unwrap as BehaviourObjectController;
    }

    protected sealed override bool Try()
    {
        if (Require(behaviourObject, this) is not { } target)
            return false;
        Apply(target);
        return true;
    }

    protected abstract void Apply(BehaviourObjectController target);
}
