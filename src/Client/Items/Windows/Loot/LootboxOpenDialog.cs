/*
 * Holds one Lootbox from Show until it is opened or the dialog hides. OnShow spreads the preview
 * over two lines and offers to open all only when more than one box can be taken. Both buttons
 * lead to TakeRewards, which awards the boxes, hides this dialog and hands the rewards to
 * GachaOpenDialog.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Shows what a loot box may hold, opens one or all, and shows what was in them.</summary>
[TypeKey<DialogController>("lootbox_open_dialog")]
public sealed class LootboxOpenDialog : ModalDialogController
{
    [Authored] private SceneObject _line1Root;
    [Authored] private SceneObject _line2Root;
    [Authored] private int _maxRewardsPerLine = 7;
    [Authored] private TooltipItemCell _template;
    [Authored] private Button _openButton;
    [Authored] private Button _openAllButton;
    [Authored] private Text _openAllButtonText;

    private InstantiableUiList<TooltipItemCell> _line1 = null!;
    private InstantiableUiList<TooltipItemCell> _line2 = null!;
    private Lootbox? _lootbox;

    public void Show(Lootbox lootbox)
    {
        // Has to be set before the dialog is shown, because OnShow reads the preview and the count
        // from it.
        _lootbox = lootbox;
        Show();
    }

    protected override void OnInit()
    {
        _line1 = new(_template, _line1Root, _manager);
        _line2 = new(_template, _line2Root, _manager);
        Listen(_openButton, nameof(Button.Clicked), () => TakeRewards(1));
        Listen(_openAllButton, nameof(Button.Clicked), () => TakeRewards(_lootbox?.CanTakeCount() ?? 0));
    }

    protected override void OnShow()
    {
        var rewards = _lootbox?.GetPreviewItems() ?? [];
        // With 7 per line, indexes 0 to 6 go to the first line and 7 to 13 to the second. From
        // then on even ones go to the first and odd ones to the second: 14 up, 15 down.
        _line1.Fill(rewards.Where((_, index) => !IsInSecondLine(index)), static (cell, entry) => cell.Show(entry));
        _line2.Fill(rewards.Where((_, index) => IsInSecondLine(index)), static (cell, entry) => cell.Show(entry));
        _line2Root.SetActive(rewards.Count > _maxRewardsPerLine);
        var boxes = _lootbox?.CanTakeCount() ?? 0;
        _openAllButton.Owner.SetActive(boxes > 1);
        _openAllButtonText.SetLocalizedText("ui_loot_box_open_button_all".ToLocalized(boxes));
    }

    protected override void OnHide() => _lootbox = null;

    /// <summary>Both lines are filled in turn once they are full, and then scroll.</summary>
    private bool IsInSecondLine(int index) => index >= _maxRewardsPerLine && (index < 2 * _maxRewardsPerLine || index % 2 == 1);

    private void TakeRewards(int count)
    {
        // Nothing is awarded without a box, and a null or empty award leaves the dialog open with
        // its box still held.
        if (_lootbox is not { } lootbox || lootbox.Award(count) is not [_, ..] awarded)
            return;

        // A further click now finds no box to award. The local variable still gives the pack id
        // below.
        _lootbox = null;
        Hide();
        _manager.DialogsManager.Get<GachaOpenDialog>()?.Show(new GachaOpenContext
        {
            PackId = lootbox.Description.OpenPackId,
            Rewards = GachaOpenRewardItem.BuildFromLootboxRewards(awarded),
        });
    }
}
