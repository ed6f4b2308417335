/*
 * Rebuilds a character's body when its customization or equipment changes and, after its drop,
 * when its inventory does. BotInit does all the setting up, and Init is left empty so that a call
 * to it doesn't attach the listeners again.
 */
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Client.Characters;

/// <summary>Keeps the body of a character that dresses like a player in step with what it wears.</summary>
public sealed class BotCharacterComponent : CharacterComponent
{
    private bool _itemsDropped;

    public override void BotInit(GameCharacterController character)
    {
        // The base's version is called by name, since the override in this class does nothing.
        base.Init(character);
        _itemsDropped = Model.IsDead;
        UpdateBodyparts();
        Listen(Model.Inventories, nameof(IInventories.InventoryChanged), OnInventoryChanged);
        Listen(Model.Customization, nameof(CustomizationModel.OnChange), UpdateBodyparts);
        Listen(character.ModelView, nameof(CharacterModelView.OnEqipmentChanged), OnEquipmentChanged);
        Listen(Model, nameof(Model.OnMakeDrop), (CharacterModel _) => { _itemsDropped = true; });
        // A character in the player's looks has to follow the player's changes besides its own.
        if (Model.UsePlayersCustomization)
            Listen(character.World.Player.Character.Customization, nameof(CustomizationModel.OnChange), UpdateBodyparts);
    }

    /// <summary>It is set up already, before the body took its first state.</summary>
    public override void Init(GameCharacterController character)
    {
    }

    private void UpdateBodyparts() => Character.TODOHandleApplyCustomization(regenerateBody: true, changeGenderForCatchBall: true);

    private void OnInventoryChanged(IInventories inventories)
    {
        if (_itemsDropped)
            UpdateBodyparts();
    }

    private void OnEquipmentChanged(IInventoryCell cell)
    {
        // Weapon cells don't rebuild the body. Others do while the character lives, and after
        // death only if its loot dropping is suppressed.
        if (cell.Tag != "weapon" && (!Model.IsDead || Model.IsLootDroppingSuppressed))
            UpdateBodyparts();
    }
}
