using Murvel.Client.Places;

namespace Murvel.Client.Characters;

/// <summary>Removes a decor object, and empties the variable. The tree's own goes after the tick.</summary>
public sealed class BrkRemoveBehaviourObject : InstantAction
{
    public SharedBrkUseTargetVariable useTarget = new();

    protected override bool Try()
    {
        if (useTarget.Unwrap is not LocationDecorController decor)
            return false;
        if (decor.Owner == Owner?.Owner)
            Context.BattleController.AddDecorObjectToRemoveList(decor);
        else
            Context.LocationController.RemoveLocationDecorObject(decor);
        useTarget.Unwrap = null;
        return true;
    }
}
