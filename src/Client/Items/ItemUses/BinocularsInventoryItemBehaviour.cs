/*
 * Toggles the binoculars view of the battle interface from a quick slot. Only that path is
 * overridden here, and it does nothing outside a battle.
 */
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Raises and lowers binoculars from a quick slot. In a window they are put on instead.</summary>
[TypeKey<InventoryItemBehaviour>("binoculars")]
public sealed class BinocularsInventoryItemBehaviour(GameManager manager)
    : InventoryItemBehaviour<BinocularsInventoryItemBehaviourDescription>(manager)
{
    public override void UseNonInteractively(ItemUse use)
    {
        if (Battle?.BattleUiController is not { } ui || IsBlockedByStates(use.Character))
            return;

        // The controller gets the stack and its camera values before the state changes. The
        // current state decides the direction: `Binoculars` goes back to `Default`, and any other
        // state goes to `Binoculars`.
        Manager.DialogsManager.CloseAllDialogs();
        Battle.BinocularsController.Setup(use.Stack, Describe(use).CameraDistance, Describe(use).UnitsFromCharacter);
        ui.SetState(ui.State == BattleUiState.Binoculars ? BattleUiState.Default : BattleUiState.Binoculars);
    }

    /// <summary>
    /// A character with a movement direction is blocked, as is one with any of these three states
    /// activated.
    /// </summary>
    private static bool IsBlockedByStates(CharacterModel character) => character.Movement.Direction is not null
        || character.States is { Cinematic.Activated: true } or { Knockdown.Activated: true } or { Dragbox.Activated: true };
}
