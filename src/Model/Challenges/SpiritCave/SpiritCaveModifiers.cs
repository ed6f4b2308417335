/*
 * Merges the effects of the cave abilities into single answers for the combat code. Each ability
 * model is looked up once at construction and may be missing, so the queries put a neutral value
 * in its place: 0, false, null or None. Where several abilities bear on one question, their
 * answers are multiplied, applied in turn to the same variable, or tried in a fixed order until
 * one answers. No progress is kept here: what is learned or used up stays in the ability models,
 * so answers follow them from call to call.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;

namespace Murvel.Model.Challenges;

/// <summary>What the combat formulas ask of all abilities at once, for the player. Outside a run every answer is neutral.</summary>
public sealed class SpiritCaveModifiers(SpiritCaveAbilitiesModel abilities, World world)
{
    private readonly SpiritWeaponSpiritCaveAbilityModel? _spiritWeapon = abilities.Get<SpiritWeaponSpiritCaveAbilityModel>();
    private readonly ColdShotSpiritCaveAbilityModel? _coldShot = abilities.Get<ColdShotSpiritCaveAbilityModel>();
    private readonly ColdSpikesSpiritCaveAbilityModel? _coldSpikes = abilities.Get<ColdSpikesSpiritCaveAbilityModel>();
    private readonly CriticalShotSpiritCaveAbilityModel? _criticalShot = abilities.Get<CriticalShotSpiritCaveAbilityModel>();
    private readonly FireShotgunSpiritCaveAbilityModel? _fireShotgun = abilities.Get<FireShotgunSpiritCaveAbilityModel>();
    private readonly ShotgunSpiritCaveAbilityModel? _shotgun = abilities.Get<ShotgunSpiritCaveAbilityModel>();
    private readonly ArcherSpiritCaveAbilityModel? _archer = abilities.Get<ArcherSpiritCaveAbilityModel>();
    private readonly TntArcherSpiritCaveAbilityModel? _tntArcher = abilities.Get<TntArcherSpiritCaveAbilityModel>();
    private readonly ShapeShiftSpiritCaveAbilityModel? _shapeShift = abilities.Get<ShapeShiftSpiritCaveAbilityModel>();
    private readonly ReviveSpiritCaveAbilityModel? _revive = abilities.Get<ReviveSpiritCaveAbilityModel>();
    private readonly AdditionalAbilitySlotsSpiritCaveAbilityModel? _slots = abilities.Get<AdditionalAbilitySlotsSpiritCaveAbilityModel>();

    /// <summary>
    /// Keyed by the status effect that each ability guards against. Should two abilities name the
    /// same one, the last wins; without the grouping, ToDictionary would throw on the duplicate.
    /// </summary>
    private readonly Dictionary<string, StatusEffectImmunitySpiritCaveAbilityModel> _immunities = abilities.Values
        .OfType<StatusEffectImmunitySpiritCaveAbilityModel>()
        .GroupBy(immunity => immunity.Description.StatusEffectAbility)
        .ToDictionary(group => group.Key, group => group.Last());

    /// <summary>Multiplies the attacker's damage.</summary>
    public float GetDamageModifier(WeaponDescription weapon) =>
        (1 + (_spiritWeapon?.GetDamageModifier(weapon) ?? 0))
        * (1 + (_shotgun?.GetDamageModifier(weapon) ?? 0))
        * (1 + (_archer?.GetDamageModifier(weapon) ?? 0));

    /// <summary>
    /// Both abilities work on the same variable, so the shotgun starts from whatever maximum the
    /// spirit weapon has left. With neither present the caller's value stays as it was.
    /// </summary>
    public void TryModifyMaxDamage(WeaponDescription weapon, ref float maxDamage)
    {
        _spiritWeapon?.TryModifyMaxDamage(weapon, ref maxDamage);
        _shotgun?.TryModifyMaxDamage(weapon, ref maxDamage);
    }

    public void TryModifyConeAttack(WeaponDescription weapon, ref float radius, ref float angle) =>
        _shotgun?.TryModifyConeAttack(weapon, ref radius, ref angle);

    /// <summary>
    /// The two effects are independent: one hit can bring both, the cold one first. A missing
    /// ability, or one that returns null for this hit, adds nothing.
    /// </summary>
    public void ApplyStatusEffects(CharacterModel target, WeaponDescription weapon)
    {
        if (_coldShot?.TryGetStatusEffectOnAttack(target) is { } cold)
            target.StatusEffects.ApplyStatusEffect(cold);
        if (_fireShotgun?.TryGetStatusEffectOnAttack(target, weapon) is { } burn)
            target.StatusEffects.ApplyStatusEffect(burn);
    }

    /// <summary>
    /// The ability gives a factor, not an amount. It is scaled by the reference damage for the
    /// run's division, which is at least 1: a factor of 0.5 and a reference of 40 give 20.
    /// </summary>
    public float GetPenetratingDamage() => (_coldShot?.GetPenetratingDamage() ?? 0) * world.Player.SpiritCaveModel.GetReferenceDamage();

    public float GetDamageAbsorb() => _coldSpikes?.GetDamageAbsorb() ?? 0;

    public float GetCriticalChanceIncrement(WeaponDescription weapon) => _criticalShot?.GetCriticalChanceIncrement(weapon) ?? 0;

    public bool TryGetBloodEffectTypeOverride(out BloodEffectType type)
    {
        // Needed for when there is no cold shot: the call below is then skipped and would leave
        // the out parameter unassigned.
        type = BloodEffectType.Default;
        return _coldShot?.TryGetBloodEffectOverride(out type) ?? false;
    }

    public bool TryGetArrowOverride([NotNullWhen(true)] out string? arrowPrefab) => (arrowPrefab = _tntArcher?.ArrowOverride) is not null;

    /// <summary>What happens where an arrow hits, besides its hit.</summary>
    public TntArcherSpiritCaveAbilityDescription? ArrowBurst => _tntArcher is { IsLearned: true } tnt ? tnt.Description : null;

    /// <summary>
    /// The order is the priority: critical shot, fire shotgun, shotgun. Only null passes the
    /// question on, so an ability without an effect for this weapon has to return null.
    /// </summary>
    public string? TryGetShotEffectTypeOverride(WeaponDescription weapon) =>
        _criticalShot?.TryGetShotEffectOverride(weapon)
        ?? _fireShotgun?.TryGetShotEffectOverride(weapon)
        ?? _shotgun?.TryGetShotEffectOverride(weapon);

    public FxView? TryGetShotAdditionalEffect(WeaponDescription weapon) =>
        _shapeShift?.TryGetShotAdditionalEffect() ?? _spiritWeapon?.TryGetShotAdditionalEffect(weapon);

    /// <summary>
    /// None from the critical shot counts as no answer, so it is tested explicitly; a plain ??
    /// would stop at it and hide the fire shotgun's effect.
    /// </summary>
    public DamageEffectType GetDamageEffectType(WeaponDescription weapon) =>
        _criticalShot?.TryGetAdditionalDamageEffect(weapon) is { } effect and not DamageEffectType.None
            ? effect
            : _fireShotgun?.TryGetAdditionalDamageEffect(weapon) ?? DamageEffectType.None;

    public int GetAdditionalArrowsCount() => _archer?.GetAdditionalArrowsCount() ?? 0;

    /// <summary>
    /// False both for an effect that no ability covers, where the lookup gives null, and for one
    /// whose ability isn't learned.
    /// </summary>
    public bool CheckStatusEffectImmunity(StatusEffectTypeDescription statusEffectType) =>
        _immunities.GetValueOrDefault(statusEffectType.StatusEffectAbility) is { IsLearned: true };

    public int GetAdditionalAbilitySlots() => _slots?.GetAdditionalAbilitySlots() ?? 0;

    /// <summary>
    /// SpiritCaveModel asks this at the player's death and cancels the room on false, which is also
    /// the answer when there is no such ability.
    /// </summary>
    public bool IsReviveAvailable() => _revive?.IsReviveAvailable() ?? false;

    /// <summary>For some seconds after a revival.</summary>
    public bool IsInvulnerable() => _revive?.IsInvulnerable(world.TsNow.Now) ?? false;
}
