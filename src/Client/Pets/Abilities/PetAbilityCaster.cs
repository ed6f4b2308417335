using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Places;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>The ability of the pet that is out: it charges while the pet or the player fights, and the player lets it go.</summary>
public sealed class PetAbilityCaster(BattleController battle)
{
    /// <summary>Seconds of fighting that fill an ability's energy.</summary>
    private const double ChargeSeconds = 8;

    /// <summary>With it every pet carries the player out of harm's way, and so do those in the pocket while none is out.</summary>
    private readonly MurvelAbilityModel _slip = MurvelAbilitiesFactory.Create(
        battle.World.References.MurvelAbilities.Values.OfType<SlipMurvelAbilityDescription>().First(), battle.World);

    /// <summary>What only the pet that is out can do. Null for one that does no more than slip.</summary>
    public MurvelAbilityModel? Own => Pet?.MurvelAbility is { Description: not SlipMurvelAbilityDescription } own ? own : null;

    /// <summary>Null while the player has no pet along.</summary>
    public MurvelAbilityModel? Slip => Pet?.MurvelAbility is { Description: SlipMurvelAbilityDescription } own ? own
        : battle.Player.Pets.PetPocket.Pocket.Count > 0 ? _slip
        : null;

    /// <summary>The player stands where a blow is about to land.</summary>
    public bool IsOnMark
    {
        get
        {
            var player = battle.Player.Character;
            foreach (var mark in battle.Marks)
            {
                if (mark.IsWorthLeaving && mark.GetWayOut(player.Position, player.Radius, reaction: 0) is not null)
                    return true;
            }

            return false;
        }
    }

    private PetModel? Pet => battle.Player.Pets.Pets.SpawnedPet;

    public bool CanCast([NotNullWhen(true)] MurvelAbilityModel? ability) =>
        ability is not null && !battle.Player.Character.IsDead
        && (Pet is not { CharacterModel: var pet } model || ability == _slip
            ? ability.IsReady()
            : MurvelChargeCaster.CanCastTransformSecondary(model)
                || (ability.IsReady() && battle.CheckCharacterIsActiveInBattle(pet) && pet.CheckBehaviourLive()
                    && !pet.States.IsIncapacitated));

    /// <summary>It is ready, but there is nobody within its reach.</summary>
    public bool LacksTarget(MurvelAbilityModel? model) =>
        CanCast(model) && !model.IsBusy && Pet is { CharacterModel: var pet }
        && CharacterMurvelAbilitiesFactory.Create(battle, model) is ChargeAttackMurvelAbility charge && !charge.HasTarget(battle.Player.Character, pet);

    /// <summary>While the player has the pet's form, its ability is that one's strong attack.</summary>
    public bool TryCast(MurvelAbilityModel? model)
    {
        if (!CanCast(model))
            return false;
        if (Pet is { } pet && model != _slip && MurvelChargeCaster.IsTransformBusy(pet))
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
        if (Pet is { CharacterModel: var pet, MurvelAbility: { } ability } && (pet.States.Agro.Activated || battle.Leisure is { IsFighting: true }))
            ability.AddEnergy(ability.MaxEnergy * dt / ChargeSeconds);
    }
}
