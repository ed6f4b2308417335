/*
 * Applies the builtin Knockdown effect and reports at once, without waiting for its end. KnockDown
 * is open to subclasses, which can follow the effect that it returns.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Knocks a character down, unless it is immune.</summary>
public class BrkStartKnockdown : BrkAction
{
    public SharedBrkCharacterModelVariable target = new();
    public SharedFloat time = new();

    public override BehaviorStatus OnUpdate()
    {
        KnockDown();
        // The status rests on the target and its immunity, not on the effect that KnockDown
        // returned.
        return (target.Unwrap is { AvatarDescription.KnockdownImmune: false }).ToStatus();
    }

    /// <summary>
    /// Gives null for an empty variable or an immune character, and then applies nothing.
    /// </summary>
    protected StatusEffect? KnockDown()
    {
        if (target.Unwrap is not { AvatarDescription.KnockdownImmune: false } character)
            return null;
        var type = Context.References.BuiltinStatusEffectTypes.Knockdown;
        return character.StatusEffects.ApplyStatusEffect(new StatusEffectSettings { TypeDescription = type, Duration = time.Value });
    }
}
