/*
 * Takes the player from an item in a window to the matching entry of the builder. Nothing is
 * consumed here: the item only chooses which building is selected.
 */
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Opens the builder for the building that the item stands for; building it uses the item up.</summary>
[TypeKey<InventoryItemBehaviour>("build")]
public sealed class BuildInventoryItemBehaviour(GameManager manager)
    : InventoryItemBehaviour<BuildInventoryItemBehaviourDescription>(manager)
{
    /// <summary>
    /// All conditions must hold for null. Without a battle the pattern fails, so the use is refused
    /// there too. The item must also lie in the character's own inventories, not in those of the
    /// other side of a window.
    /// </summary>
    public override string? GetRefusal(ItemUse use) =>
        Battle?.Location is { IsBuilderEnabled: true, IsMyClanBase: false } && !Player.Invasion.IsUnderAttack
        && use.Inventories == Player.Character.Inventories
            ? null
            : "ui_use_blocked_build";

    public override bool UseInteractively(ItemUse use)
    {
        if (Battle is not { } battle)
            return false;

        Manager.DialogsManager.CloseAllDialogs();
        battle.BattleUiController.SetState(BattleUiState.Builder);
        if (!World.References.Buildings.TryGetValue(Describe(use).ConstructionId, out var building))
            return false;
        battle.BattleUiController.Container.BuilderUi.SelectItem(building.BuilderTabId, building.Id);
        return true;
    }
}
