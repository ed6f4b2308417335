/*
 * Shows the wagon's inventory as a loot dialog with three states: open, too far away, or holding a
 * safe. IsWagonReachable and Wagon.HasSafe decide between them, both for the widgets in OnShow and
 * for the drag and drop handler. The normal loot behaviour of the base class applies when the
 * wagon is reachable and has no safe. Otherwise a restricted handler takes over, and a safe hides
 * the slots altogether.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>What the wagon holds. From afar the player can only look; a safe on it takes the place of its cells.</summary>
[TypeKey<DialogController>(WagonDialog.Id)]
public sealed class WagonDialog : LootDialog
{
    public new const string Id = "wagon";

    [Authored] private Button _takeSafeButton;
    [Authored] private SceneObject _safeRoot;
    [Authored] private SceneObject _tooFarWarning;

    private WagonModel Wagon => World.Player.Wagon;

    /// <summary>
    /// Needs the wagon at the player's current location, and not in a meeting on the move. At the
    /// same location with IsMoving and IsMeet both true it is out of reach; if either is false it
    /// is reachable.
    /// </summary>
    private bool IsWagonReachable => World.GlobalMapMovement is var movement
        && Wagon.GlobalMapLocationId == movement.GlobalMapLocationDescription.Id && !(movement.RoadModel.IsMoving() && Wagon.IsMeet);

    protected override void OnInit()
    {
        base.OnInit();
        Listen(_takeSafeButton, nameof(Button.Clicked), OnTakeSafeButton);
    }

    protected override void OnShow()
    {
        // The base call goes first, so that the states set below have the last word.
        base.OnShow();
        var isOpen = IsWagonReachable && !Wagon.HasSafe;
        Backpack.GamepadHints.Setup(GamepadInventoryHints.Mode.Other);
        _safeRoot.SetActive(Wagon.HasSafe);
        _buttonsRoot.SetActive(isOpen);
        _sortButton.Owner.SetActive(isOpen);

        // From the HUD there is no safe at hand, only the hero's word on why it stays.
        _takeSafeButton.Owner.SetActive(
            Wagon.HasSafe && _manager.BattleController is not null && (Context.UseTarget is not null || !Wagon.CanPickSafe()));
        _tooFarWarning.SetActive(!IsWagonReachable);
    }

    protected override void InitSlotsAndDragDropHandler(IInventories loot)
    {
        _inventorySlots.Owner.SetActive(!Wagon.HasSafe);
        if (IsWagonReachable && !Wagon.HasSafe)
        {
            base.InitSlotsAndDragDropHandler(loot);
            return;
        }

        // Reached when the wagon is too far away or holds a safe. With a safe the slots were
        // hidden above, so they are left unfilled.
        if (!Wagon.HasSafe)
            _inventorySlots.Init(_manager, loot);
        _inventorySlots.SetStackValidator(new FalseStackValidator());
        DragDropHandler = new WagonDragDropHandler(_manager);
    }

    private void OnTakeSafeButton()
    {
        // Checked again on the click, because the button's visibility was worked out in OnShow and
        // the state may have changed since. Whatever the outcome, the dialog closes.
        if (Wagon.HasSafe && _manager.BattleController is { } battle)
        {
            if (!Wagon.CanPickSafe())
                World.Player.Character.SpeechModel.Say(
                    Wagon.Description.CantTakeDragboxSpeech, NotifyHudType.Neutral, NotifyHudPriority.Normal);
            else if (Context.UseTarget is { } target)
                battle.PlayerCharacter.Command.PickupDragbox(target, new object());
        }

        Hide();
    }

    /// <summary>While the wagon's cells can't be reached, stacks only move within the backpack.</summary>
    private sealed class WagonDragDropHandler(GameManager manager) : InventoryDragDropHandler(manager, null, useDoubleClick: false)
    {
        /// <summary>
        /// The base handler is given no loot inventories, and this check also refuses a drop whose
        /// two slots belong to different inventories.
        /// </summary>
        protected override bool CanDrop(Slot from, Slot to) => from.Inventories == to.Inventories && base.CanDrop(from, to);
    }
}
