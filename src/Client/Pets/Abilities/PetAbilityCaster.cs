using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Places;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>The ability of the pet that is out: it charges while the pet or the player fights, and the player lets it go.</summary>
public sealed class PetAbilityCaster(BattleController battle)
{
    /// <summary>Seconds of fighting that fill an ability's energy.</summary>
    private const double ChargeSeconds = 8;

    /// <summary>Null while no pet is out, or if it has none.</summary>
    public MurvelAbilityModel? Own => Pet?.MurvelAbility;

    private PetModel? Pet => battle.Player.Pets.Pets.SpawnedPet;

    public bool CanCast([NotNullWhen(true)] MurvelAbilityModel? ability) =>
        ability is not null && !battle.Player.Character.IsDead && Pet is { CharacterModel: var pet } model
        && (MurvelChargeCaster.CanCastTransformSecondary(model)
            || (ability.IsReady() && battle.CheckCharacterIsActiveInBattle(pet) && pet.CheckBehaviourLive() && !pet.States.IsIncapacitated));

    /// <summary>While the player has the pet's form, its ability is that one's strong attack.</summary>
    public bool TryCast(MurvelAbilityModel? model)
    {
        if (!CanCast(model))
            return false;
        if (Pet is { } pet && MurvelChargeCaster.IsTransformBusy(pet))
            return MurvelChargeCaster.CastTransformSecondary(battle, pet);

        var (player, companion) = (battle.Player.Character, Pet?.CharacterModel);
        if (CharacterMurvelAbilitiesFactory.Create(battle, model) is not { } ability || !ability.CanCast(player, companion))
            return false;
        ability.PlaySummonFx(player, companion);
        ability.Cast(player, companion);
        model.Use();
        if (ability.IsBusy)
            battle.PlayerCharacter.StartMurvelAbility(ability);
        return true;
    }

    internal void Charge(double dt)
    {
        // The pet often holds back, so that the player can catch whom they fight.
        if (Pet is { CharacterModel: var pet, MurvelAbility: { } ability } && (pet.States.Agro.Activated || battle.Player.IsCombatState()))
            ability.AddEnergy(ability.MaxEnergy * dt / ChargeSeconds);
    }
}
