using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Freezes a creature that is inside a catch ball, or on its way in or out. It can neither act nor be hurt.</summary>
public abstract class StasisStatusEffect(StatusEffectSettings settings) : SwitchStatusEffect(settings)
{
    protected sealed override void Switch(CharacterModel character, bool on)
    {
        SwitchProtection(character, on);
        character.States.Stasis.Set(on);
    }

    protected abstract void SwitchProtection(CharacterModel character, bool on);
}

/// <summary>A creature inside a catch ball, which nobody takes for an enemy.</summary>
[TypeKey<StatusEffect>("catching_stasis")]
public class CatchStasisStatusEffect(StatusEffectSettings settings) : StasisStatusEffect(settings)
{
    private const string CaughtRelationId = "npc";

    protected sealed override void SwitchProtection(CharacterModel character, bool on)
    {
        character.Immortal.SetImmortalCatchStasisStatusEffect(on);
        character.SetCatchingBehaviourRelation(on ? character.References.BehaviourRelations.Relations[CaughtRelationId] : null);
    }
}

/// <summary>A catch stasis that never runs out: the catch system ends it.</summary>
[TypeKey<StatusEffect>("catching_stasis_for_catch_system")]
public sealed class CatchSystemCatchStasisStatusEffect(StatusEffectSettings settings) : CatchStasisStatusEffect(settings)
{
    public override void Update(double dt)
    {
    }
}

/// <summary>A pet coming out of its ball.</summary>
[TypeKey<StatusEffect>("spawn")]
public sealed class SpawnStatusEffect(StatusEffectSettings settings) : StasisStatusEffect(settings)
{
    public CharacterModel CharacterModel => Character;

    protected override void SwitchProtection(CharacterModel character, bool on) =>
        character.Immortal.SetImmortalPetSpawnFromMurDiceStatusEffect(on);
}

/// <summary>A pet going back into its ball.</summary>
[TypeKey<StatusEffect>("despawn")]
public sealed class DespawnStatusEffect(StatusEffectSettings settings) : StasisStatusEffect(settings)
{
    public CharacterModel CharacterModel => Character;

    protected override void SwitchProtection(CharacterModel character, bool on) =>
        character.Immortal.SetImmortalPetDespawnToMurDiceStatusEffect(on);
}
