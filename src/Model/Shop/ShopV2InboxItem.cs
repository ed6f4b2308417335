/*
 * Wraps one saved record, so changes to the count, flags, times and stats go straight into the
 * data. The coin id decides at construction what the entry is: with one it uses a coin definition,
 * without one a stack description, and the other field stays null. Taking builds stacks or pays
 * the coins and then lowers the count through DepleatAmount, which raises Ended when nothing is
 * left. The inbox listens to Ended and removes the entry.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>One entry of the inbox: an amount of an item, or one grant of premium currency.</summary>
public sealed class ShopV2InboxItem
{
    private readonly int _maxAmount;
    private readonly ShopV2InboxItemData _data;
    private readonly World _world;
    private readonly InventoryStackDescription? _stackDescription;
    private readonly DonutCoinDefinitionDescription? _coinDefinition;

    public ShopV2InboxItem(int maxAmount, ShopV2InboxItemData data, World world)
    {
        _maxAmount = maxAmount;
        _data = data;
        _world = world;
        ItemType = ParseType(data.ItemType);
        if (string.IsNullOrEmpty(data.CoinId))
            _stackDescription = world.References.InventoryStacks[Id];
        else
            _coinDefinition = (DonutCoinDefinitionDescription)world.References.CoinDefinitions[data.CoinId];

        // The clock starts now, unless a start time was saved or the entry waits to be seen; then
        // InitializeTimerOnWatch has to be called later.
        if (!SetTimeOnWatch)
            InitializeTimerOnWatch();
    }

    /// <summary>With the old and the new count.</summary>
    public event Action<int, int>? Changed;

    /// <summary>It is used up or has expired.</summary>
    public event Action<ShopV2InboxItem>? Ended;

    public string Id => _data.Id ?? "";
    public ShopV2InboxItemType ItemType { get; }
    public string? MigrationId => _data.MigrationId;
    /// <summary>
    /// Currency belongs to the shop, whatever the record says.
    /// </summary>
    public bool ShowInShop => _data.ShowInShop || _stackDescription is null;
    /// <summary>Where the mailbox isn't kept apart, the shop's inbox lists everything.</summary>
    public bool IsListedInShop => ShowInShop || !_world.References.ShopV2InboxDescription.SeparateInbox;

    /// <summary>
    /// For currency this is the amount of the coin definition, not the saved count, so Merge and
    /// DepleatAmount don't change it.
    /// </summary>
    public int Count => _coinDefinition?.Amount ?? _data.Count;

    public bool IsWatched
    {
        get => _data.IsWatched;
        set => _data.IsWatched = value;
    }

    public bool IsNotified
    {
        get => _data.IsNotified;
        set => _data.IsNotified = value;
    }

    /// <summary>When its lifetime began; 0 if it hasn't.</summary>
    public double OriginTs
    {
        get => _data.OriginTs;
        set => _data.OriginTs = value;
    }

    public bool IsOriginTsInitialized => OriginTs > 0;

    /// <summary>Its lifetime begins when the player first sees it.</summary>
    public bool SetTimeOnWatch => _data.SetTimeOnWatch;

    /// <summary>-1 if it doesn't expire, or not yet.</summary>
    public double ExpiringTs =>
        IsOriginTsInitialized && _world.References.ShopV2InboxDescription.GetLifetime(ItemType) is >= 0 and var lifetime
            ? OriginTs + lifetime
            : -1;

    public void InitializeTimerOnWatch()
    {
        if (!IsOriginTsInitialized)
            OriginTs = _world.TsNow.Now;
    }

    /// <summary>Ends the entry if its time is over.</summary>
    public bool CheckIsAlive()
    {
        // The moment of expiry itself is already too late: begun at 1000 with a lifetime of 3600,
        // the entry is alive at 4599 and over at 4600. Ended removes it from the inbox within this
        // call, so don't call this inside a foreach over Items.
        bool isAlive = ExpiringTs < 0 || ExpiringTs > _world.TsNow.Now;
        if (!isAlive)
            Ended?.Invoke(this);
        return isAlive;
    }

    /// <summary>Null for currency.</summary>
    public InventoryStackDescription? GetStackDescription() => _stackDescription;

    public int GetOrdersSortingOrder() => _stackDescription?.OrdersSortingOrder ?? 0;

    public bool IsLootbox([NotNullWhen(true)] out LootboxDescription? lootbox)
    {
        lootbox = null;
        return _stackDescription is not null && _stackDescription.TryGetLootboxDescription(out lootbox);
    }

    public float GetStat(string statId) => _data.Stats.GetValueOrDefault(statId);

    public void SetStat(string statId, float value) => _data.Stats[statId] = value;

    public float GetFluct(string statId) => _data.Flucts.GetValueOrDefault(statId);

    /// <summary>
    /// A copy, so the caller can change it without touching the saved record.
    /// </summary>
    public Dictionary<string, float> GetFlucts() => new(_data.Flucts);

    /// <summary>
    /// Cut to the room that is left, without telling the caller of any excess; the inbox therefore
    /// limits the amount beforehand.
    /// </summary>
    public void Merge(int count) => ChangeCount(Math.Min(count, _maxAmount - _data.Count));

    /// <summary>
    /// Changed comes before Ended. The amount isn't checked against the count here, so callers
    /// limit it themselves.
    /// </summary>
    public void DepleatAmount(int amount)
    {
        ChangeCount(-amount);
        if (_data.Count <= 0)
            Ended?.Invoke(this);
    }

    /// <summary>For boxes that are opened where they lie.</summary>
    public void TakeAndApply(int amount) => DepleatAmount(amount);

    /// <summary>Gives the player the currency, or up to one full stack, as far as there is room.</summary>
    public void TakeAndApply(Player player)
    {
        // An entry that was used up may still be held by a caller, and must not pay out again.
        if (_data.Count <= 0)
            return;

        if (_coinDefinition is not null)
        {
            _coinDefinition.Pay(player);
            // One grant is used up, however many coins it paid; no stack is made and ItemTaken
            // isn't raised.
            DepleatAmount(1);
            return;
        }

        var character = player.Character;
        foreach (var stack in TakeStacksOut(CalculateAmountToTake(character.Inventories)))
        {
            // Read before the stack is handed over, as its amount may differ once it has been
            // merged into the inventory.
            int amount = stack.GetAmount();
            InventoriesHelper.AddToEquipOrInventory(stack, character.Equip, character.Inventories);
            player.ShopInbox.CallItemTaken(stack, amount);
        }
    }

    /// <summary>
    /// The smallest of a full stack, the count and the free space: with 100, 250 and 30 it is 30.
    /// Currency gives 0, since it takes no room.
    /// </summary>
    public int CalculateAmountToTake(IInventories inventories) =>
        _stackDescription is { } item ? Math.Min(Math.Min(item.MaxAmount, Count), inventories.StackAmountFreeSpace(item)) : 0;

    public List<IInventoryStack> TakeStacksOut(int amount)
    {
        var stacks = BuildStacks(amount);
        DepleatAmount(amount);
        return stacks;
    }

    /// <summary>Full stacks and a rest, each with the entry's stats, augmentations and wear.</summary>
    public List<IInventoryStack> BuildStacks(int amount)
    {
        // Empty for currency. The count stays as it is; TakeStacksOut is what lowers it.
        var stacks = _stackDescription?.CreateStacks(_world, amount) ?? [];
        stacks.ForEach(Shape);
        return stacks;
    }

    /// <summary>
    /// Case doesn't matter and an empty name gives the default, but an unknown name throws.
    /// </summary>
    internal static ShopV2InboxItemType ParseType(string? name) =>
        string.IsNullOrEmpty(name) ? ShopV2InboxItemType.Default : Enum.Parse<ShopV2InboxItemType>(name, ignoreCase: true);

    private void Shape(IInventoryStack stack)
    {
        stack.WithStats(_data.Stats, _data.Flucts);
        foreach (var saved in _data.Augmentations)
        {
            // An augmentation whose id isn't in the references is skipped, and the stack is still
            // delivered with the others.
            if (_world.References.InventoryStacks.TryGetValue(saved.Id ?? "", out var augmentation))
                stack.AddAugmentation(augmentation.CreateStack(_world).WithStats(saved.Stats, saved.Flucts));
        }

        if (stack is DurabilityInventoryStack worn && _data.Durability < 1)
            worn.Durability = Math.Max(1, (int)(_data.Durability * worn.Durability));
    }

    private void ChangeCount(int diff)
    {
        _data.Count += diff;
        // The old count is worked out backwards: going from 10 to 7, `diff` is -3, and listeners
        // get 10 and 7.
        Changed?.Invoke(_data.Count - diff, _data.Count);
    }
}
