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
    [Authored] private Image _icon;
    [Authored] private Text _title;
    [Authored] private Text _caption;
    [Authored] private SceneObject _rewardsRoot;
    [Authored] private TooltipItemCell _template;
    [Authored] private Button _openButton;
    [Authored] private Button _openAllButton;
    [Authored] private Text _openAllButtonText;

    private InstantiableUiList<TooltipItemCell> _rewards = null!;
    private Lootbox? _lootbox;

    public void Show(Lootbox lootbox)
    {
        _lootbox = lootbox;
        Show();
    }

    protected override void OnInit()
    {
        _rewards = new(_template, _rewardsRoot, _manager);
        Listen(_openButton, nameof(Button.Clicked), () => TakeRewards(1));
        Listen(_openAllButton, nameof(Button.Clicked), () => TakeRewards(_lootbox?.CanTakeCount() ?? 0));
    }

    protected override void OnShow()
    {
        var item = _lootbox?.GetStackDescription();
        _icon.SetSprite(item?.Sprite ?? "icon/gift");
        _title.SetTerm(item?.GetName(_manager.RunningPlayer.BattlepassLevel));
        _caption.Term = "ui_lootbox_holds_one";
        _rewards.Fill(_lootbox?.GetPreviewItems() ?? [], static (cell, entry) => cell.Show(entry));
        ShowButtons(_lootbox?.CanTakeCount() ?? 0);
    }

    protected override void OnHide() => _lootbox = null;

    private void ShowButtons(int boxes)
    {
        _confirmButton?.Owner.SetActive(boxes == 0);
        _openButton.Owner.SetActive(boxes > 0);
        _openAllButton.Owner.SetActive(boxes > 1);
        _openAllButtonText.SetLocalizedText("ui_loot_box_open_button_all".ToLocalized(boxes));
    }

    private void TakeRewards(int count)
    {
        if (_lootbox is not { } lootbox || lootbox.Award(count) is not [_, ..] awarded)
            return;

        _lootbox = null;
        Hide();
        _manager.DialogsManager.Get<GachaOpenDialog>()?.Show(new GachaOpenContext
        {
            PackId = lootbox.Description.OpenPackId,
            Rewards = GachaOpenRewardItem.BuildFromLootboxRewards(awarded),
        });
    }
}
