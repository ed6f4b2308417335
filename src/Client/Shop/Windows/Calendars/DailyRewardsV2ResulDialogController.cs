/*
 * Fills a modal dialog with one cell for each entry of a reward info and then opens it. OnInit
 * builds the cell list from the authored template, and Show(day, rewardInfo) fills that list, so
 * initialization has to come first.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Lists what a day of the daily calendar gave.</summary>
[TypeKey<DialogController>("daily_rewards_v2_result")]
public sealed class DailyRewardsV2ResulDialogController : ModalDialogController
{
    [Authored] private Text _header;
    [Authored] private Text _actionLabel;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private TooltipItemCell _itemTemplate;

    private InstantiableUiList<TooltipItemCell> _items = null!;

    public void Show(int day, IRewardInfo rewardInfo)
    {
        var lines = rewardInfo.GetInfo();
        _header.SetLocalizedText("ui_daily_rewards_popup_claim".ToLocalized(day));
        _items.Fill(lines, static (cell, line) => cell.Show(line));
        // TrueForAll also holds for an empty list, so no entries at all select the inbox label,
        // while donuts together with one other resource select the plain one.
        var isOnlyDonuts = lines.TrueForAll(static line => line.Id == Player.DonutResourceId);
        _actionLabel.SetTerm(isOnlyDonuts ? "ui_daily_rewards_delivered_inbox" : "ui_daily_rewards_delivered");
        Show();
    }

    protected override void OnInit() => _items = new(_itemTemplate, _itemsRoot, _manager);

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }

    protected override void OnNativeReturn()
    {
    }
}
