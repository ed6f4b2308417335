using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Heals the pet at the player's side.</summary>
[TypeKey<InventoryItemBehaviour>("pet_heal")]
public sealed class PetHealInventoryItemBehaviour(GameManager manager) : InventoryItemBehaviour(manager)
{
    private const string NoPetTerm = "ui_notify_pet_heal_no_pet";

    /// <summary>Seconds.</summary>
    private const float RegenDuration = 10;

    private PetModel? CurrentPet => Player.Pets.Pets.SpawnedPet;

    public override string? GetRefusal(ItemUse use) => CurrentPet is null ? NoPetTerm : null;

    public override bool UseInteractively(ItemUse use)
    {
        if (!TryUseOnPet(use))
            return false;
        NotifyHud(use);
        return true;
    }

    public override void UseNonInteractively(ItemUse use)
    {
        if (!TryUseOnPet(use) && use.Character.IsPlayer)
            Battle?.BattleUiController.ShowHudNotify(NoPetTerm.ToLocalized(), BattleUiNotifyHudType.Fail, limited: true);
    }

    private bool TryUseOnPet(ItemUse use)
    {
        if (CurrentPet is not { } pet)
            return false;
        pet.CharacterModel.HealRegen((int)use.Stack.GetStat("pet_health_regen"), RegenDuration);
        Consume(use, subSource: pet.ProtoPetDescription.Id);
        return true;
    }
}
