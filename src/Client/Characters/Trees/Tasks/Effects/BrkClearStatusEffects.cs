/*
 * Clears the target's effects at once; success depends only on there being a target, not on what
 * was cleared.
 */
namespace Murvel.Client.Characters;

/// <summary>Takes all effects off a character.</summary>
public sealed class BrkClearStatusEffects : InstantAction
{
    public SharedBrkCharacterModelVariable target = new();

    protected override bool Try()
    {
        target.Unwrap?.StatusEffects.ClearStatusEffects();
        return target.Unwrap is not null;
    }
}
