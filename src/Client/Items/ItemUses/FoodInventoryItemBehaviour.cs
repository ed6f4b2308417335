/*
 * Feeds the character, either straight away or after a confirmation. Both ways end in `Eat`, which
 * plays the sound only if the food was really eaten.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Food = Murvel.Model.Items.FoodInventoryItemBehaviourDescription;

namespace Murvel.Client.Items;

/// <summary>Eating and drinking.</summary>
[TypeKey<InventoryItemBehaviour>("food")]
public sealed class FoodInventoryItemBehaviour(GameManager manager) : InventoryItemBehaviour<Food>(manager)
{
    /// <summary>Asks first if the food would take the place of a better one.</summary>
    public override bool UseInteractively(ItemUse use)
    {
        var digestion = use.Character.Digestion;
        var slot = digestion.SelectSlotForFood(use.Item);
        // No question is needed when no slot was selected, or when the food in the selected slot
        // isn't better than the new one.
        if (slot is null || !digestion.IsSlotFoodBetter(use.Item, slot))
        {
            Eat(use, slot);
            NotifyHud(use);
            return true;
        }

        Manager.DialogsManager.Get<ConfirmFoodChangeDialog>()?.Show(use.Stack, slot, use.Character, () =>
        {
            // The item may have been moved or used up while the dialog was open.
            if (!use.IsStillThere)
                return;
            Eat(use, slot);
            NotifyHud(use);
            World.WorldEventBus.SendItemUse(use.Item.Id);
        });
        // Nothing has been eaten yet, so the callback reports the use itself once the player
        // agrees.
        return false;
    }

    public override void UseNonInteractively(ItemUse use) => Eat(use, slot: null);

    private void Eat(ItemUse use, FoodSlotModel? slot)
    {
        if (use.Eat(slot, World))
            Manager.SoundManager.PlaySound("sounds_character_pet_heal");
    }
}
