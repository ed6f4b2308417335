/*
 * Keeps both sides of a taunt, since every character can be taunter and taunted. The list of
 * victims belongs to the taunter, while the cooldown belongs to the taunted. Taunt and RemoveTaunt
 * are called on the taunted one's object and update the list in the taunter's. Who taunts at the
 * moment is read from the status effect and not from the list.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>Whom a character taunts, and when it can be taunted again. The taunt itself is a status effect on the taunted.</summary>
public sealed class CharacterTaunt(CharacterModel character, World world)
{
    private readonly List<CharacterModel> _tauntedCharacters = [];
    private double _tauntCooldownEndTs;

    /// <summary>The character to which this one's vulnerability has spread, and which is therefore its next target.</summary>
    public string? TaunterByVulnerabilityCharacterInstanceId { get; private set; }

    /// <summary>Whole seconds.</summary>
    public int TauntCooldown => (int)Math.Max(0, _tauntCooldownEndTs - world.TsNow.Now);

    /// <summary>
    /// An effect whose time has run out counts as no taunt, even if it has not been removed yet.
    /// </summary>
    public CharacterModel? CurrentTaunter =>
        character.StatusEffects.GetByType<TauntStatusEffect>() is { RemainingTime: > 0 } effect ? effect.Settings.Attacker : null;

    private bool IsImmune => character.IsPlayer || character.AvatarDescription.TauntImmune;

    public bool IsPossibleToTauntByWeaponAttack(CharacterModel taunter, [NotNullWhen(true)] out PerkDescription? perk)
    {
        perk = null;
        if (IsImmune || character.IsCurrentPet || !taunter.Perks.TryGetPerk(PerkType.Taunt, out perk))
            return false;
        // A taunted character can't be taken over by another taunter. The same one may renew its
        // taunt if the perk allows it, and the target limit is not checked again.
        if (CurrentTaunter is { } current)
            return current == taunter && perk.Refresh;

        // With a limit of 2 and two victims listed, a third is refused. A refreshing perk ignores
        // the cooldown but not the limit.
        return taunter.Taunt._tauntedCharacters.Count < perk.MaxTargets && (perk.Refresh || world.TsNow.Now >= _tauntCooldownEndTs);
    }

    /// <summary>
    /// Takes the limit from the caller instead of a perk, and ignores the cooldown.
    /// </summary>
    public bool IsPossibleToTauntByProjectileScenario(CharacterModel taunter, int maxTargets) =>
        !IsImmune && (CurrentTaunter is { } current ? current == taunter : taunter.Taunt._tauntedCharacters.Count < maxTargets);

    /// <summary>Notes that this character has fallen for a taunt.</summary>
    public void Taunt(CharacterModel taunter) => taunter.Taunt.RegisterTauntedCharacter(character);

    public void RemoveTaunt(CharacterModel taunter, double cooldownTime)
    {
        taunter.Taunt.UnregisterTauntedCharacter(character);
        _tauntCooldownEndTs = world.TsNow.Now + cooldownTime;
    }

    public void RegisterTauntedCharacter(CharacterModel taunted)
    {
        // A second entry for the same victim would use up two places of the limit.
        if (!_tauntedCharacters.Contains(taunted))
            _tauntedCharacters.Add(taunted);
    }

    public void UnregisterTauntedCharacter(CharacterModel taunted) => _tauntedCharacters.Remove(taunted);

    public void SetTaunterCharacterByVulnerabilitySpread(CharacterModel? taunter) =>
        TaunterByVulnerabilityCharacterInstanceId = taunter?.InstanceId;

    public void RemoveStatusEffectOnTauntedCharacters()
    {
        // Loops over a copy, because a removal that leads back to UnregisterTauntedCharacter would
        // otherwise change the list during the loop.
        foreach (var taunted in _tauntedCharacters.ToArray())
            taunted.StatusEffects.RemoveStatusEffect<TauntStatusEffect>();
    }
}
