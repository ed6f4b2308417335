/*
 * Serves as the base for tasks that apply an effect found by its id. Try resolves the target and
 * the type, fills in the settings common to these tasks and hands them to Apply, which adds the
 * strength. A missing target fails without a message, while an unknown id is rejected with one.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Puts a status effect of the design data on a character.</summary>
public abstract class TypedEffectTask : InstantAction
{
    public SharedBrkCharacterModelVariable target = new();
    public SharedString statusEffectTypeId = new();
    public SharedDouble Duration = new();

    protected sealed override bool Try()
    {
        if (target.Unwrap is not { } character)
            return false;
        if (Context.References.StatusEffectTypes.Find(statusEffectTypeId) is not { } type)
            return this.Reject($"BehaviorDesigner: {GetType().Name} invalid status effect type '{statusEffectTypeId.Value}'.");

        Apply(character, new StatusEffectSettings
        {
            TypeDescription = type,
            Character = character,
            Duration = Duration.Value,
            TickPeriod = 1,
        });
        // Success means that Apply was called, whatever came of the effect.
        return true;
    }

    /// <summary>
    /// Must call ApplyStatusEffect itself, since Try only prepares the settings.
    /// </summary>
    protected abstract void Apply(CharacterModel character, StatusEffectSettings settings);
}
