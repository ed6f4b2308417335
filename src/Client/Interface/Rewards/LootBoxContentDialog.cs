/*
 * Previews the possible contents of a box and opens it on confirmation. Show wraps the reward, its
 * inventories and its stack in a RewardBox and fills the grid from the RewardInfo of the same
 * reward. Confirming calls RewardBox.Open and passes what came out to LootBoxResultDialog.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Shows what a box from an inventory may hold, and opens it if all of its items find room.</summary>
[TypeKey<DialogController>("lootbox_content")]
public sealed class LootBoxContentDialog : ModalDialogController
{
    [Authored] private Button _cancelButton;
    [Authored] private CellItemView _boxCell;
    [Authored] private Text _description;
    [Authored] private LootBoxContentView _contentView;

    /// <summary>
    /// Set by Show and dropped in OnHide, so a confirmation without a box does nothing.
    /// </summary>
    private RewardBox? _box;

    public void Show(IReward reward, IInventories inventories, IInventoryStack stack, string descriptionTerm = "")
    {
        _box = new RewardBox(reward, inventories, stack, _manager.RunningWorld);
        // An empty term, which is the default, selects the general description.
        _description.Term = descriptionTerm.Length > 0 ? descriptionTerm : "ui_loot_box_contents_description";
        _contentView.Show(RewardInfo.Create(reward, _manager.RunningWorld).GetInfo());
        _boxCell.Init(_manager, stack.GetDescription().Sprite);
        _boxCell.Stack = stack;
        Show();
    }

    public override void SelectDefaultControl() => Stage.Ui.Select(_contentView.GetAnyItem()?.Owner);

    protected override void OnInit()
    {
        _contentView.Init(_manager);
        Listen(_cancelButton, nameof(Button.Clicked), CallBackgroundButtonClick);
    }

    protected override void OnDispose() => _contentView.Dispose();

    protected override void OnShow()
    {
    }

    protected override void OnHide() => _box = null;

    protected override void OnConfirmButtonClick()
    {
        if (_box is not { } box)
            return;
        // A null result means that nothing was opened. The method returns before the base handler
        // runs, and _box stays set, so the player can make room and confirm again.
        if (box.Open() is not { } contents)
        {
            _manager.UiManager.NotifyManager.ShowBad("ui_notify_inventory_is_full".ToLocalized(), _confirmButton!.Transform.Position);
            return;
        }

        base.OnConfirmButtonClick();
        _manager.DialogsManager.Get<LootBoxResultDialog>()?.Show(contents);
    }
}
