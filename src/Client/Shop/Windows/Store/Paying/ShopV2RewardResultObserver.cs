/*
 * Records the state before a purchase and gathers what arrives during it, so that the result can
 * be told afterwards. StartWatching notes the pack, its expected items, the wallet balances and
 * the worn backpack, and subscribes to inbox and pet events. The purchase is applied next, and the
 * handlers fill the result lists. OnComplete then compares and shows. StopCollecting ends the
 * subscriptions but keeps the pack for a later OnComplete, whereas Unsubscribe drops it too.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Shared.Data;

namespace Murvel.Client.Shop;

/// <summary>Watches one purchase, collects what it brings, and then opens the window that tells the player of it.</summary>
public sealed partial class ShopV2RewardResultObserver(GameManager manager)
{
    // Where goods go is explained once a run.
    private static bool _inboxDialogShownInSession;
    private static bool _mailboxDialogShownInSession;

    private readonly Subscriptions _watching = new();
    private readonly List<ShopV2GachaResultModel> _resultItems = [];
    private readonly List<PetModel> _petModels = [];
    private List<ShopV2ItemModel> _expectedItems = [];
    private ShopV2BackpackRepairResultModel? _backpackRepairResult;
    /// <summary>
    /// The backpack worn when watching began; null if the cell was empty or held another kind of
    /// stack.
    /// </summary>
    private DurabilityInventoryStack? _playerBackpack;
    private ShopV2PackModel? _pack;
    private int _packSoldAmount;
    private int _moneyCount;
    private int _donutCount;

    private World World => manager.RunningWorld;

    private DialogsManager Dialogs => manager.DialogsManager;

    /// <summary>
    /// Computed at each read against the balance noted in StartWatching: 120 noted and 170 now give
    /// 50. Spending in between lowers it, so it can be negative.
    /// </summary>
    private int GoldGain => World.ServerWallets.GoldAmount - _moneyCount;

    private int DonutGain => (int)World.Player.Donut.Amount - _donutCount;

    public void StartWatching(ShopV2PackModel pack)
    {
        // Must come first, because it ends the previous subscriptions and also clears _pack, which
        // is set again just below.
        Unsubscribe();
        var player = World.Player;
        (_pack, _packSoldAmount, _expectedItems) = (pack, pack.SoldAmount, pack.GetResultItems());
        (_moneyCount, _donutCount) = (World.ServerWallets.GoldAmount, (int)player.Donut.Amount);
        _watching.Add(player.ShopInbox, nameof(ShopV2Inbox.ItemChanged), OnInboxItemChanged);
        _watching.Add(player.Pets.Pets, nameof(PetsModel.PetAddedFromShop), (PetModel pet) => _petModels.Add(pet));
        _resultItems.Clear();
        _petModels.Clear();
        _playerBackpack = player.Character.EquipCells.BackpackCell?.Stack as DurabilityInventoryStack;
        // Comes last, since it reads both the expected items and the worn backpack set above.
        _backpackRepairResult = CalculateBackpackRepair();
    }

    /// <summary>What was collected stays until the next start.</summary>
    public void Unsubscribe()
    {
        _watching.End();
        _pack = null;
    }

    /// <summary>For a result that is shown later: what arrives meanwhile is not this purchase's.</summary>
    public void StopCollecting() => _watching.End();

    /// <summary>What has come into the inbox.</summary>
    public IReadOnlyList<ShopV2GachaResultModel> GetGachaResultItems() => _resultItems;

    /// <summary>
    /// The inbox item is kept with the result, because the windows later ask it for its stack and
    /// whether it is listed. An item without a stack is shown with the donut icon.
    /// </summary>
    private void OnInboxItemChanged(ShopV2InboxItem item, int added) => _resultItems.Add(item.GetStackDescription() is { } stack
        ? new(stack.Sprite, added, stack.GetRarity(World.Player.BattlepassLevel), item)
        : new(World.References.ResourceViewDescriptions[Player.DonutResourceId].Icon, added, Rarity.Unknown, item));

    private ShopV2BackpackRepairResultModel? CalculateBackpackRepair()
    {
        // Null means that the pack repairs nothing, and the repair dialog then stays closed.
        if (_expectedItems.OfType<ShopV2BackpackRepairDurabilityItemModel>().FirstOrDefault() is not { } repair)
            return null;
        var target = InventoriesHelper.FindStackByInstanceId(World, repair.StackInstanceId);
        // The repair item has to know the present durability before its result is calculated. If
        // the stack isn't found, the result is still built, with a null target.
        if (target is not null)
            repair.SetStackDurability(target.NormalizedDurability);
        return new()
        {
            TargetBackpack = target,
            OldEquipedBackpack = _playerBackpack,
            BackpackData = repair.GetPrivateData(),
            BackpackDescription = repair.StackDescription,
            CalculatedResult = repair.CalculateRepairResult(),
        };
    }

    /// <summary>Asking the pack again would draw anew, so items are taken from what the inbox really got.</summary>
    private List<ShopV2ItemModel> GetReceivedItems()
    {
        // Stack items are held back here because their real contents are known only from the
        // inbox. Pets have their own place in the windows.
        var items = _expectedItems.FindAll(static item => item is { IsVisible: true, IsPetResult: false } and not ShopV2StackItemModel);
        foreach (var result in _resultItems)
        {
            // Skips what has no stack, and what a kept item already stands for, such as a backpack
            // that also arrived through the inbox.
            if (result.ShopInboxItem?.GetStackDescription() is not { } stack
                || items.Exists(item => item is not ShopV2StackItemModel && item.GetStackDescription() == stack))
                continue;
            // An expected item is reused only if stack and amount both agree. If 5 were expected
            // and 3 came, a new model for 3 is made.
            items.Add(_expectedItems.Find(item => item.GetStackDescription() == stack && item.GetAmount() == result.Count)
                ?? new ShopV2StackItemModel(ShopV2StackItemModel.GenerateItem(stack.Id, result.Count), stack, World));
        }

        return items;
    }
}
