/*
 * Shows the repair offer over the backpack cells, with a timer and a tooltip. UpdateView hides the
 * offer and stops the earlier routine, then shows it again only if the worn backpack is broken, is
 * the one the shop means, and its pack is active. A routine then watches the pack and hides the
 * offer when it ends.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>Offers to repair the worn backpack when it is broken, for as long as the shop does.</summary>
public sealed class InventoryBackpackRepairOfferController : ControllerBase
{
    private const int CellsInRow = 5;

    [Authored] private Button _button;
    [Authored] private TimerCoroutineController _timer;
    [Authored] private TooltipProviderController _tooltip;

    /// <summary>Looks for each number of rows.</summary>
    [Authored] private StateRectTransform _size;

    private GameManager _manager = null!;

    /// <summary>
    /// Asked for at each use, so the click and the tooltip work with the shop's current pack rather
    /// than the one last drawn.
    /// </summary>
    private ShopV2PackModel? Pack => _manager.RunningPlayer.ShopV2Model.GetBackpackRepairOfferPackOrNull();

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), () => manager.ShowPack(Pack, "special_offer", "inventory_offer_view_click"));
        _tooltip.Setup(BuildTooltip);
    }

    public void UpdateView()
    {
        var player = _manager.RunningPlayer;
        var backpack = player.Character.EquipCells.BackpackCell?.Stack;
        // An item still lying in a broken cell also holds the offer back.
        var isOffered = TooltipModel.IsBroken(backpack) && player.ShopV2Model.IsBackpackRepairOfferTargetStack(backpack)
            && !HasItemsInBrokenCells();
        // Starting from hidden, with no routine running, lets each early return leave a clean
        // state and keeps two watchers from overlapping.
        StopAll();
        Owner.SetActive(false);
        if (!isOffered || Pack is not { IsActive: true } pack)
            return;

        // The backpack is used as not null because isOffered holds only after IsBroken has
        // accepted it.
        var cells = TooltipModel.GetBackpackCellsCount(backpack!.GetDescription(), _manager.RunningWorld.References);
        // A backpack of 15 cells gives size_3. The division drops any remainder, so a state has to
        // exist for each number of full rows.
        _size.SetState($"size_{cells / CellsInRow}");
        Owner.SetActive(true);
        _timer.Setup(pack.GetExpiringTime());
        Run(HideWhenOver(pack));
    }

    private bool HasItemsInBrokenCells() =>
        _manager.RunningPlayer.Character.Inventories.Cells.Any(static cell => cell is { IsBroken: true, Stack: not null });

    private ITooltipModel? BuildTooltip() => _manager.RunningPlayer.Character.EquipCells.BackpackCell?.Stack is { } backpack && Pack is { } pack
        ? RepairOfferTooltipModelBuilder.Build(backpack, pack, _manager.RunningWorld) with { OwnType = TooltipBackpackRepairOfferController.Type }
        : null;

    private IEnumerator HideWhenOver(ShopV2PackModel pack)
    {
        // Checked once a second, so the offer can outlast the pack by up to about a second. The
        // pack is the one passed in, even if the shop has another by then.
        while (pack.IsActive)
            yield return Wait.Seconds(1);
        Owner.SetActive(false);
    }
}
