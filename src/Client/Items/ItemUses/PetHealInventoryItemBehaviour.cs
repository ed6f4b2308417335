/*
 * Heals the companion from a window or a quick slot, and relies on the result of `HealCompanion`
 * to tell whether anything happened.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Heals the pet at the player's side.</summary>
[TypeKey<InventoryItemBehaviour>("pet_heal")]
public sealed class PetHealInventoryItemBehaviour(GameManager manager) : InventoryItemBehaviour(manager)
{
    private const string NoPetTerm = "ui_notify_pet_heal_no_pet";

    /// <summary>
    /// Only the window asks this first; the quick slot path goes straight to the healing and has to
    /// report a missing pet itself.
    /// </summary>
    public override string? GetRefusal(ItemUse use) => Player.Pets.Pets.SpawnedPet is null ? NoPetTerm : null;

    public override bool UseInteractively(ItemUse use)
    {
        if (!use.HealCompanion(World))
            return false;
        NotifyHud(use);
        return true;
    }

    public override void UseNonInteractively(ItemUse use)
    {
        // Failure is reported only for the player, so other characters that use the item cause no
        // notice.
        if (!use.HealCompanion(World) && use.Character.IsPlayer)
            Battle?.BattleUiController.ShowHudNotify(NoPetTerm.ToLocalized(), BattleUiNotifyHudType.Fail, limited: true);
    }
}
