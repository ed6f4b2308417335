using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>What is meant for pets can't be used by hand.</summary>
[TypeKey<InventoryItemBehaviour>("pet_food", "pet_bait")]
public sealed class PetFoodInventoryItemBehaviour(GameManager manager) : InventoryItemBehaviour(manager)
{
    public override string? GetRefusal(ItemUse use) => "ui_use_blocked_pet_food";
}
