/*
 * Shows the new food beside the slot it would go into, and runs the caller's action only if the
 * player confirms. Callers use the Show overload with arguments, which opens the dialog, fills
 * both views and keeps the action until OnHide.
 */
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Asks before a food takes the place of a better one.</summary>
[TypeKey<DialogController>("confirm_food_change")]
public sealed class ConfirmFoodChangeDialog : ModalDialogController
{
    [Authored] private Button _cancelButton;
    [Authored] private TooltipItemCell _foodCellView;
    [Authored] private FoodSlotController _foodSlotController;

    private Action? _onConfirm;

    protected override string CancelClick => UiSounds.Click;

    public void Show(IInventoryStack food, FoodSlotModel slot, CharacterModel character, Action onConfirm)
    {
        Show();
        var item = food.GetDescription();
        _foodCellView.Show(item.Sprite, item.Rarity, food.GetAmount(), () => TooltipModel.BuildFromStack(food, _manager.RunningWorld));
        _foodSlotController.Show(_manager, slot, character.Digestion);
        _onConfirm = onConfirm;
    }

    protected override void OnInit() => Listen(_cancelButton, nameof(Button.Clicked), CallBackgroundButtonClick);

    protected override void OnShow()
    {
    }

    /// <summary>
    /// Letting go of the action means that a cancelled question can't be carried out by a later
    /// showing.
    /// </summary>
    protected override void OnHide() => _onConfirm = null;

    protected override void OnConfirmButtonClick()
    {
        // Must come before the base call: if that hides the dialog, OnHide clears the action and
        // nothing would be left to run.
        _onConfirm?.Invoke();
        base.OnConfirmButtonClick();
    }
}
