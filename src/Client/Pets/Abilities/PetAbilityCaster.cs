using Murvel.Client.Places;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>The ability of the pet that is out: it charges while the pet or the player fights, and the player lets it go.</summary>
public sealed class PetAbilityCaster(BattleController battle)
{
    /// <summary>Seconds of fighting that fill an ability's energy.</summary>
    private const double ChargeSeconds = 8;

    /// <summary>Null while no pet with an ability is out.</summary>
    public MurvelAbilityModel? Ability => Pet?.MurvelAbility;

    public bool CanCast =>
        Pet is { MurvelAbility: { } ability, CharacterModel: var pet } model && !battle.Player.Character.IsDead
        && (MurvelChargeCaster.CanCastTransformSecondary(model)
            || (ability.IsReady() && battle.CheckCharacterIsActiveInBattle(pet) && pet.CheckBehaviourLive()
            && !pet.States.IsIncapacitated));

    /// <summary>It is ready, but there is nobody within its reach.</summary>
    public bool LacksTarget =>
        CanCast && Pet is { MurvelAbility: { IsBusy: false } model, CharacterModel: var pet }
        && CharacterMurvelAbilitiesFactory.Create(battle, model) is ChargeAttackMurvelAbility charge && !charge.HasTarget(battle.Player.Character, pet);

    private PetModel? Pet => battle.Player.Pets.Pets.SpawnedPet;

    /// <summary>Casts the ability; while the player has the pet's form, its strong attack.</summary>
    public bool TryCast()
    {
        if (!CanCast || Pet is not { MurvelAbility: { } model } pet)
            return false;
        if (MurvelChargeCaster.IsTransformBusy(pet))
            return MurvelChargeCaster.CastTransformSecondary(battle, pet);

        var player = battle.Player.Character;
        if (CharacterMurvelAbilitiesFactory.Create(battle, model) is not { } ability || !ability.CanCast(player, pet.CharacterModel))
            return false;
        ability.PlaySummonFx(player, pet.CharacterModel);
        ability.Cast(player, pet.CharacterModel);
        model.Use();
        if (ability.IsBusy)
            battle.PlayerCharacter.StartMurvelAbility(ability);
        return true;
    }

    internal void Charge(double dt)
    {
        // The pet often holds back, so that the player can catch whom they fight.
        if (Pet is { CharacterModel: var pet, MurvelAbility: { } ability } && (pet.States.Agro.Activated || battle.Leisure is { IsFighting: true }))
            ability.AddEnergy(ability.MaxEnergy * dt / ChargeSeconds);
    }
}
