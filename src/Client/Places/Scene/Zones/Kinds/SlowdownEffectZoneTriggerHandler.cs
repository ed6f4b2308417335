/*
 * Has the base class slow whoever enters, the owner included.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Slows down.</summary>
[TypeKey<ZoneTriggerHandler>("slowdown")]
public sealed class SlowdownEffectZoneTriggerHandler(BattleController battle, SlowdownEffectZoneTriggerDescription zone)
    : EffectZoneTriggerHandler(battle, zone)
{
    /// <summary>
    /// The effect takes the part of the speed that is lost: a SpeedModifier of 0.7 becomes 0.3.
    /// </summary>
    protected override StatusEffectSettings CreateSettings(CharacterModel target) => new()
    {
        TypeDescription = EffectTypes.Slowdown, Duration = zone.Time, Modifier = (float)(1 - zone.SpeedModifier),
    };
}
