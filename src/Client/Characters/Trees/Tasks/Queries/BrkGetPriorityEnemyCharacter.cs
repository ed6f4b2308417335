/*
 * Chooses between the target and the first of its defenders by comparing their distances from the
 * owner. Without a target it fails and leaves the stored result as it was.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the target, or its defender if that is nearer; a modifier above 1 favours the defender.</summary>
public sealed class BrkGetPriorityEnemyCharacter : InstantAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedBrkCharacterModelVariable target = new();
    public SharedBrkCharacterModelVariable storeResult = new();
    public SharedFloat priorityModifier = new() { Value = 1 };

    protected override bool Try()
    {
        if (target.Unwrap is not { } enemy)
            return false;
        // The target stays if there is no owner, no defender, or the first defender is in stasis.
        // With a modifier of 2, a defender 15 away counts as 7.5 and beats a target 10 away.
        storeResult.Unwrap = owner.Unwrap is { } character && enemy.Taming.Defenders is [{ States.Stasis.Activated: false } defender, ..]
            && character.DistanceTo(enemy) > character.DistanceTo(defender) / priorityModifier.Value
            ? defender
            : enemy;
        return true;
    }
}
