/*
 * Base of the abilities that show or do something in the scene, with shared helpers for striking,
 * healing and animations. A subclass does its work in UpdateState or in listeners of its own.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>What an ability does in the scene. Those that only change numbers in the rules have none.</summary>
[TypeFamily(typeof(BattleController), typeof(SpiritCaveAbilityModel))]
public abstract class SpiritCaveAbility : BattleBehaviour
{
    /// <summary>
    /// The constructor leaves the first UpdateState to CharacterSpiritCaveAbilities, which calls it
    /// when the subclass constructors have run and their fields are set.
    /// </summary>
    protected SpiritCaveAbility(BattleController battle, SpiritCaveAbilityModel model) : base(battle)
    {
        Character = battle.PlayerCharacter;
        Listen(model, nameof(model.OnLevelChanged), UpdateState);
    }

    protected GameCharacterController Character { get; }

    /// <summary>Called once at the start, and whenever its level changes.</summary>
    public virtual void UpdateState()
    {
    }

    protected void Strike(CharacterModel target, HitParams hit, string? effectPrefab, AudioView? sound)
    {
        // The effect appears at the target, but the sound comes from the player's character.
        target.Hit(hit);
        if (effectPrefab is not null)
            FxSpawner.Spawn(new FxSpawnArgs { PrefabPath = effectPrefab, Position = target.Position });
        Manager.SoundManager.PlaySound(sound, Character.Transform, is3D: true);
    }

    /// <summary>
    /// The share is a fraction of maximum health, cut to a whole number: 0.25 of 1050 heals 262.
    /// </summary>
    protected void HealBy(float share) => PlayerModel.HealInstant((int)(share * PlayerModel.Stats.Health.Maximum));

    protected void OverrideAnimations(AnimationView? view)
    {
        // Without a view, the animations in force stay as they are.
        if (view is not null)
            Character.Animation.LowLevel.SetAnimationOverride(view.AnimationOverrideIds);
    }
}
