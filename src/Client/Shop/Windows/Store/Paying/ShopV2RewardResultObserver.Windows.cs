/*
 * Turns what the observer has collected about a purchase into the one window that reports it. The
 * parameterless OnComplete picks a picture for the watched pack and calls the overload, which
 * switches on the pack's ResultDialog and either opens a dialog directly or goes through one of
 * the Show methods below. These read the collected inbox results, pets, expected items and wallet
 * gains, so StartWatching must have run before the purchase was applied. Two static flags, shared
 * by all observers, decide whether the default case gives the long explanation or the short
 * notice.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Shop;

/// <content>Which window follows a purchase.</content>
public sealed partial class ShopV2RewardResultObserver
{
    /// <summary>
    /// One listed item is enough, so a purchase with both listed and unlisted items makes this and
    /// WentToMailbox true together. Results without an inbox item count for neither.
    /// </summary>
    private bool WentToInbox => _resultItems.Exists(static result => result.ShopInboxItem is { IsListedInShop: true });

    private bool WentToMailbox => _resultItems.Exists(static result => result.ShopInboxItem is { IsListedInShop: false });

    /// <summary>For the pack that is being watched, with a picture of it.</summary>
    public void OnComplete()
    {
        // After Unsubscribe there is no pack, so nothing opens. StopCollecting keeps the pack,
        // which is why a delayed call still works.
        if (_pack is not { Description: var design })
            return;
        // For these two types the first thing that arrived lends its picture. Otherwise, or when
        // nothing arrived, the choice falls to the pack's received icon and then to its general
        // picture.
        var single = design.Type is ShopV2PackType.Single or ShopV2PackType.VipShop ? _resultItems.FirstOrDefault()?.Sprite : null;
        var sprite = single.Or(design.PurchaseReceivedIcon).Or(_pack.GetPicture());
        OnComplete(design, sprite, useSmallIcon: sprite != design.Icon);
    }

    /// <param name="useSmallIcon">The picture isn't the pack's own large one.</param>
    public void OnComplete(ShopV2PackDescription pack, string sprite, bool useSmallIcon = false)
    {
        switch (pack.ResultDialog)
        {
            case ShopV2ResultDialogType.None:
                break;
            case ShopV2ResultDialogType.Gacha:
                ShowGachaResult();
                break;
            case ShopV2ResultDialogType.Donut:
                ShowDonutContext(pack.SmallIcon.Or(sprite), GoldGain > 0 ? GoldGain : DonutGain);
                break;
            // The guard covers both dialog types and has to stand before their own cases, since
            // those need the pack model. A caller that passes a description without having started
            // a watch gets the short notice and a log entry.
            case ShopV2ResultDialogType.Items or ShopV2ResultDialogType.PurchaseComplete when _pack is null:
                GameLog.Error($"_pack model is null for pack:{pack.Id}");
                ShowPurchaseReceivedDialog(null, sprite, useSmallIcon);
                break;
            case ShopV2ResultDialogType.Items:
                Dialogs.Get<ShopV2ItemsResultDialogController>()?.Show(GetReceivedItems());
                break;
            case ShopV2ResultDialogType.PurchaseComplete when _pack is not null:
                ShowPurchaseComplete(_pack, sprite, useSmallIcon);
                break;
            case ShopV2ResultDialogType.BackpackRepair:
                Dialogs.Get<ShopV2BackpackRepairResultDialogController>()?.Show(_backpackRepairResult);
                break;
            case ShopV2ResultDialogType.BackpackItem:
                var backpack = _expectedItems.OfType<ShopV2BackpackItemModel>().FirstOrDefault();
                Dialogs.Get<ShopV2BackpackItemResultDialogController>()?.Show(backpack, WentToInbox, _playerBackpack);
                break;
            case ShopV2ResultDialogType.Quick:
                ShowPurchaseReceivedDialog(pack.ResultTerm, sprite, useSmallIcon);
                break;
            // With no pet collected the guard fails and the purchase ends in the default case,
            // because the pet dialog reads the first element of the list.
            case ShopV2ResultDialogType.Pet when _petModels.Count > 0:
                Dialogs.Get<ShopV2PetResultDialogController>()?.Show(_petModels);
                break;
            default:
                ShowDefault(pack, sprite, useSmallIcon);
                break;
        }
    }

    private void ShowDefault(ShopV2PackDescription pack, string sprite, bool useSmallIcon)
    {
        // The ref local points at the static flag itself, so the assignment at the end is
        // remembered by later observers. For example, the first inbox purchase opens the
        // explaining dialog, the second opens the short notice, and a first purchase that reaches
        // no listed inbox item is still explained, because it has its own flag.
        ref var isExplained = ref WentToInbox ? ref _inboxDialogShownInSession : ref _mailboxDialogShownInSession;
        if (isExplained)
            ShowPurchaseReceivedDialog(null, sprite, useSmallIcon);
        else
            Dialogs.Get<ShopV2ResultDialogController>()?.Show(null, pack.ResultTerm, WentToInbox);
        isExplained = true;
    }

    private void ShowDonutContext(string sprite, int addedAmount)
    {
        // The amount is the gold gain if there is one, otherwise the donut gain. With neither, no
        // window opens at all.
        if (addedAmount < 1)
            return;
        // Only a confirmed context is handed on. Otherwise null goes both to the restoring of the
        // interface and to the dialog.
        var request = Dialogs.DonutDealer.CurrentContext is { IsConfirmed: true } confirmed ? confirmed : null;
        Dialogs.DonutDealer.TryRestoreUiState(request);
        Dialogs.Get<ShopV2DonutResultDialogController>()?.Show(addedAmount, request, sprite);
    }

    private void ShowPurchaseComplete(ShopV2PackModel pack, string sprite, bool useSmallIcon)
    {
        var category = pack.GetPurchaseResultCategory();
        if (category == ShopV2PurchaseResultCategory.Battlepass)
        {
            ShowBattlepass();
        }
        else if (category == ShopV2PurchaseResultCategory.Vip)
        {
            ShowPurchaseReceivedDialog(pack.Description.ResultTerm, sprite, useSmallIcon);
        }
        else
        {
            // Pets come from two sources: those announced while watching and those that the
            // expected items name themselves. Union drops a pet that both supply, and OfType drops
            // items without one.
            var pets = _petModels.Union(_expectedItems.Select(static item => item.GetResultPet()).OfType<PetModel>());
            Dialogs.Get<ShopV2PurchaseCompleteDialog>()?.Show(category, GetReceivedItems(), [.. pets], pack);
        }
    }

    private void ShowBattlepass()
    {
        // The first expected item whose battlepass exists in the world decides which one opens. If
        // none matches, the id stays null and the story battlepass is opened instead.
        var id = _expectedItems
            .Select(static item =>
                (item as ShopV2BattlepassPremiumItemModel)?.BattlepassId ?? (item as ShopV2BattlepassBuyLevelsModel)?.BattlepassId)
            .FirstOrDefault(id => id is not null && World.BattlepassSystem.Battlepasses.Battlepasses.ContainsKey(id));
        manager.DialogsManager.ShowFullscreenDialog(
            new BattlepassDialogContext(id ?? World.BattlepassSystem.BattlepassStory.Description.Id));
    }

    private void ShowGachaResult()
    {
        // Gold is measured from the wallet and not reported by the inbox, so it is added here as a
        // result of its own. Its null inbox item makes it a resource reward below and keeps it out
        // of WentToInbox.
        if (GoldGain > 0)
            _resultItems.Add(new(World.References.BuiltInResourceViews.Gold.Icon, GoldGain, Rarity.Unknown, null));

        // The pool is drawn for the sold amount noted when watching began, not the present one.
        // Items without an icon are left out, as they would have nothing to show in the spin.
        var pool = _pack?.GetPotentialItems(_packSoldAmount).FindAll(static item => item.GetIcon() is [_, ..]) ?? [];
        Dialogs.Get<GachaOpenDialog>()?.Show(new GachaOpenContext
        {
            AwaitOpenClick = true,
            EggSprite = _pack?.Description.AnyIcon,
            Rewards = _resultItems.ConvertAll(static won => won.ShopInboxItem?.GetStackDescription() is { } stack
                ? GachaOpenRewardItem.SpawnStack(stack, won.Count, won.Rarity)
                : GachaOpenRewardItem.SpawnResource(won.Sprite, won.Count, won.Rarity)),
            SpinPool = pool.ConvertAll(ShopViews.ToGachaReward),
        });
    }

    private void ShowPurchaseReceivedDialog(string? term, string sprite, bool useSmallIcon)
    {
        if (Dialogs.Get<ShopV2PurchaseReceivedDialog>() is not { } window)
            return;
        // Animation and blink are chosen together. Outside the shop dialog there is no button to
        // blink, so both stay at their defaults. Inside it the inbox wins over the wallet: a pack
        // that brings a listed item and 50 gold blinks the inbox only.
        var (type, blink) = Dialogs.GetFullscreenDialog() is not ShopV2Dialog shop ? default
            : WentToInbox ? (ShopV2PurchaseReceivedDialog.AnimationType.Inbox, shop.BlinkInbox)
            : GoldGain > 0 || DonutGain > 0 ? (ShopV2PurchaseReceivedDialog.AnimationType.Wallet, (Action)shop.BlinkMoney)
            : default;
        window.SetAnimationType(type);
        // The blink waits until the notice reports back, and is dropped if the player dismissed
        // it.
        window.SetCallback(isCanceledByUser => (isCanceledByUser ? null : blink)?.Invoke());
        window.SetPackIcon(sprite, useSmallIcon);
        window.SetText(term.Or(WentToMailbox ? "ui_daily_rewards_delivered" : "ui_shop_purchase_completed"));
        window.Show();
    }
}
