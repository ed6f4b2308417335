/*
 * Applies one slowdown on the first update and then polls it, running while it is active and
 * succeeding once it is over. The effect stays in a field between updates, and OnEnd removes it
 * and empties the field so that the next run applies a new one.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Slows a character down and runs while that lasts. Broken off, it takes the effect away.</summary>
public sealed class BrkAddSlowdownEffect : BrkAction
{
    public SharedBrkCharacterModelVariable target = new();
    public SharedDouble time = new();
    public SharedFloat slowModifier = new();

    private StatusEffect? _effect;

    public override BehaviorStatus OnUpdate()
    {
        if (target.Unwrap is not { } character)
            return BehaviorStatus.Failure;
        // Later updates reuse the held effect, so a change of time or slowModifier has no
        // influence until the next run.
        _effect ??= character.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = Context.References.BuiltinStatusEffectTypes.Slowdown,
            Duration = time.Value,
            Modifier = slowModifier.Value,
        });
        return _effect.IsActive ? BehaviorStatus.Running : BehaviorStatus.Success;
    }

    public override void OnEnd()
    {
        // The removal needs the field, so it comes before the field is emptied.
        target.Unwrap?.StatusEffects.RemoveStatusEffect(_effect);
        _effect = null;
    }
}
