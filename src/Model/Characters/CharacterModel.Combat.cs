using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Model.Characters;

/// <content>What fights note about the character.</content>
public sealed partial class CharacterModel
{
    /// <summary>When the current swing ends and the next may start.</summary>
    public double TsAttackEnd { get; set; }

    /// <summary>It has noticed the player.</summary>
    public bool SpottedPlayer { get; private set; }

    public bool IsCatchImmune { get; private set; }
    public bool SelfExecution { get; private set; }
    public bool UnbreakableWeaponAttacks { get; set; }
    public bool IgnoreWeaponSkillPointCost { get; set; }

    /// <summary>A factor on the damage that its hits get through.</summary>
    public double CombatDamageModifier { get; private set; } = 1;

    /// <summary>Set while it fights in a borrowed form.</summary>
    public MurvelFormCombatStats? FormCombatStats { get; private set; }

    /// <summary>The last hit that it took, as it came in.</summary>
    public HitParams LastHit { get; private set; }

    /// <summary>Who dealt the last hit, or laid the burn or poison that dealt it.</summary>
    public CharacterModel? LastHitCause => LastHit.Attacker ?? (LastHit.IsDot ? _lastDotCause : null);

    public string? LastAttackedCharacterInstanceId { get; private set; }

    public SpiritCaveModifiers? SpiritCaveModifiers => IsPlayer ? _world.Player.SpiritCaveModel.Abilities.Modifiers : null;

    public bool IsPossibleToStartAttack() => _world.TsNow.Now >= TsAttackEnd;
    public void SetPlayerTarget() => SpottedPlayer = true;
    public void SetCatchImmune(bool immune) => IsCatchImmune = immune;
    public void SetSelfExecution(bool executing) => SelfExecution = executing;
    public void SetCombatDamageModifier(double modifier) => CombatDamageModifier = modifier;
    public void ResetCombatDamageModifier() => CombatDamageModifier = 1;
    public void SetFormCombatStats(MurvelFormCombatStats stats) => FormCombatStats = stats;
    public void ResetFormCombatStats() => FormCombatStats = null;
    public void SetLastAttackedCharacter(CharacterModel? target) => LastAttackedCharacterInstanceId = target?.InstanceId;

    /// <summary>Lets a behaviour react to somebody as if it had been hit.</summary>
    public void SetLastHitCharacterBehaviourCrutch(CharacterModel? attacker) => LastHit = LastHit with { Attacker = attacker };

    public void ResetLastHit()
    {
        LastHit = default;
        LastAttackedCharacterInstanceId = null;
    }

    public void ApplyStatusEffect(StatusEffect effect) => StatusEffects.ApplyStatusEffect(effect);

    public void Stun(double duration)
    {
        if (!AvatarDescription.StunImmune)
            StatusEffects.ApplyStatusEffect(
                new StatusEffectSettings { TypeDescription = References.BuiltinStatusEffectTypes.Stun, Duration = duration });
    }

    /// <summary>Frees it from a taunt, and all whom it taunts.</summary>
    public void ClearTauntStatuses()
    {
        StatusEffects.RemoveStatusEffect<TauntStatusEffect>();
        Taunt.RemoveStatusEffectOnTauntedCharacters();
    }
}
