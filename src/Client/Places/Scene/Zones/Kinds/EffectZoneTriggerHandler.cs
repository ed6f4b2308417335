using Murvel.Model.Characters;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Gives a status effect to those who come. An endless one ends when they leave; any other runs its course.</summary>
public abstract class EffectZoneTriggerHandler(BattleController battle, ZoneTriggerDescription zone) : ZoneTriggerHandler(battle, zone)
{
    private readonly Dictionary<CharacterModel, StatusEffect> _effects = [];

    public sealed override void Process(CharacterModel target, bool enter)
    {
        // Also on a second entry, or the first effect would never end.
        if (_effects.Remove(target, out var effect) && effect.IsContinuous)
            target.StatusEffects.SwitchOffStatusEffect(effect);
        if (enter && CreateSettings(target) is { } settings)
            _effects[target] = target.StatusEffects.ApplyStatusEffect(settings);
    }

    /// <returns>None to leave the target alone.</returns>
    protected abstract StatusEffectSettings? CreateSettings(CharacterModel target);
}
