/*
 * Keeps apart which pet is the companion and whether it is out in the world. SetCurrentPet changes
 * the first and despawns the old companion before it does; SpawnPet changes the second, moves the
 * aura bonuses from the old pet to the new one and saves the state. GainExperience divides the
 * player's experience by the same distinction. Events of single pets are passed on only if they
 * come from the spawned one.
 */
using Murvel.Model.Characters;

namespace Murvel.Model.Pets;

public sealed partial class PetsModel
{
    /// <summary>The perks by which a spawned pet strengthens itself and the player.</summary>
    private static readonly Aura[] _auras =
    [
        new(PerkType.AuraResistance,
            (stats, value) => stats.DamageAbsorb.SetModifierFromPerkAuraResistance(value),
            stats => stats.DamageAbsorb.ResetModifierFromPerkAuraResistance()),
        new(PerkType.AuraDamage,
            (stats, value) => stats.Damage.SetModifierFromPerkAuraDamage(value),
            stats => stats.Damage.ResetModifierFromPerkAuraDamage()),
        new(PerkType.AuraCriticalChance,
            (stats, value) => stats.CriticalChance.SetModifierFromPerkAuraCriticalChance(value),
            stats => stats.CriticalChance.ResetModifierFromPerkAuraCriticalChance()),
        new(PerkType.AuraEvasion,
            (stats, value) => stats.Evasion.SetModifierFromPerkAuraEvasion(value),
            stats => stats.Evasion.ResetModifierFromPerkAuraEvasion()),
        new(PerkType.AuraAttackSpeed,
            (stats, value) => stats.AttackSpeedModifier.SetModifierFromPerkAuraAttackSpeed(value),
            stats => stats.AttackSpeedModifier.ResetModifierFromPerkAuraAttackSpeed()),
        new(PerkType.AuraDamageReflection,
            (stats, value) => stats.DamageReflection.SetModifierFromPerkAuraReflection(value),
            stats => stats.DamageReflection.ResetModifierFromPerkAuraReflection()),
        new(PerkType.AuraHealthPoints,
            (stats, value) => stats.Health.SetHealthModifierFromAuraHpPerk(value),
            stats => stats.Health.ResetHealthModifierFromAuraHpPerk()),
        new(PerkType.AuraMoveSpeed,
            (stats, value) => stats.MoveSpeed.SetModifierFromPerkAuraMoveSpeed(value),
            stats => stats.MoveSpeed.ResetModifierFromPerkAuraMoveSpeed()),
    ];

    /// <summary>
    /// Raised while SpawnedPet still holds the old pet; SpawnedPetChanged follows once the new one
    /// is in place with its auras.
    /// </summary>
    public event Action? PreSpawnedPetChanged;
    public event Action? SpawnedPetChanged;
    public event Action<PetModel, HitParams>? SpawnedPetHit;
    public event Action? CurrentPetChanged;

    /// <summary>The spawned pet has reached a level.</summary>
    public event Action? PetLevelUp;

    /// <summary>The companion: always a pet in the pocket.</summary>
    public PetModel? CurrentPet { get; private set; }

    /// <summary>The companion, while it is out in the world.</summary>
    public PetModel? SpawnedPet { get; private set; }

    public CharacterModel? PetCharacter => SpawnedPet?.CharacterModel;

    /// <summary>
    /// With no companion chosen, null counts as the current pet; IsSpawnedPet treats null the same
    /// way.
    /// </summary>
    public bool IsCurrentPet(PetModel? pet) => pet == CurrentPet;

    public bool IsSpawnedPet(PetModel? pet) => pet == SpawnedPet;

    public void SetCurrentPet(PetModel? pet)
    {
        // The pattern matches only a pet outside the pocket, so null passes and clears the
        // companion.
        if (pet == CurrentPet || pet is { InPocket: false })
            return;

        // The old companion leaves the world before it is replaced, so a spawned pet is not left
        // out without being the companion. The new one is not spawned here; that takes a call of
        // its own.
        TrySpawnCurrentPet(false);
        CurrentPet = pet;
        _data.CurrentPetId = pet?.PetInstanceId;
        UpdatePetsLists();
        CurrentPetChanged?.Invoke();
    }

    /// <summary>
    /// Asking for the state that already holds gives false, so a despawn with no pet out does
    /// nothing. Only a real pet is asked whether it can spawn.
    /// </summary>
    public bool CanSpawnCurrentPet(PetModel? newSummon) => newSummon != SpawnedPet && (newSummon is null || newSummon.CanSpawn());

    /// <summary>At once, without the effect that the pocket plays.</summary>
    public void TrySpawnCurrentPet(bool spawn)
    {
        var candidate = spawn ? CurrentPet : null;
        if (CanSpawnCurrentPet(candidate))
            SpawnPet(candidate);
    }

    /// <param name="newSummon">Null to despawn.</param>
    public void SpawnPet(PetModel? newSummon)
    {
        PreSpawnedPetChanged?.Invoke();
        // Must run before SpawnedPet changes, because the reset finds the old pet through
        // PetCharacter. In the other order, that pet would keep its bonuses.
        ResetAuraPerks();
        SpawnedPet = newSummon;
        _data.Spawned = newSummon is not null;
        if (newSummon is not null)
        {
            Codex.ProcessPetSummon(newSummon, _world.GlobalMapMovement.GlobalMapLocationDescription);
            ApplyAuraPerks(newSummon.CharacterModel);
        }

        SpawnedPetChanged?.Invoke();
    }

    /// <summary>
    /// Clears each aura without asking whether the pet has the perk, on the player and, if one is
    /// out, on the pet.
    /// </summary>
    public void ResetAuraPerks()
    {
        foreach (var aura in _auras)
        {
            aura.Reset(_world.Player.Character.Stats);
            if (PetCharacter is { } pet)
                aura.Reset(pet.Stats);
        }
    }

    public void ApplyAuraPerks(CharacterModel spawnedPet)
    {
        foreach (var aura in _auras)
        {
            if (!spawnedPet.Perks.TryGetPerk(aura.Perk, out var perk))
                continue;

            // The player and the pet get the same value from the pet's perk.
            aura.Set(_world.Player.Character.Stats, perk.Value);
            aura.Set(spawnedPet.Stats, perk.Value);
        }
    }

    /// <summary>Shares the player's experience with the pets in the pocket; the spawned one gets most.</summary>
    public void GainExperience(int exp)
    {
        if (!CanTakePetToCurrentLocation())
            return;

        // Held in a local, because a gained level can set off handlers that change SpawnedPet.
        // Read again below, it could let the same pet be paid a second time as a pocket pet.
        var spawned = SpawnedPet;
        if (spawned is not null)
        {
            // With 50 percent, -2 per level and a minimum of 20, level 6 gives 50 - 2 * 5 = 40
            // percent, so 200 experience bring 80. From level 16 on, the minimum applies.
            float percent = Description.SpawnedPetGainExpPercent + Description.SpawnedPetGainExpPercentPerLevel * (spawned.Level - 1);
            spawned.GainExperience(MathF.Round(Math.Max(Description.MinSpawnedPetGainExpPercent, percent) / 100 * exp));
        }

        // A level can complete a quest whose reward changes the pocket.
        foreach (var pet in System.PetPocket.Pocket.FindAll(pet => pet != spawned))
            pet.GainExperience(MathF.Round(Description.PocketPetsGainExpPercent * exp / 100));
    }

    private void OnPetLevelChanged(PetModel pet)
    {
        if (pet == SpawnedPet)
            PetLevelUp?.Invoke();
    }

    /// <summary>
    /// Changes of hunger and of health both arrive here, and the pocket handles whether the pet has
    /// to go back.
    /// </summary>
    private void OnPetConditionChanged(PetModel pet)
    {
        if (pet == SpawnedPet)
            System.PetPocket.TryForceDespawnPet();
    }

    private void OnPetHit(PetModel pet, HitParams hit)
    {
        if (pet == SpawnedPet)
            SpawnedPetHit?.Invoke(pet, hit);
    }

    /// <summary>
    /// Set and Reset have to work on the same modifier, or a bonus would outlast the pet that gave
    /// it.
    /// </summary>
    private sealed record Aura(PerkType Perk, Action<StatsModel, float> Set, Action<StatsModel> Reset);
}
