using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The web shop's purchases that wait for delivery. They aren't saved, but fetched after every start.</summary>
public sealed class ShopV2WebShopModel(World world)
{
    private readonly List<ShopV2WebShopItemModel> _items = [];

    public event Action? OnItemsReceived;

    /// <summary>With the transaction's id.</summary>
    public event Action<string>? OnItemTransactionCompleted;

    public int ItemsCount => _items.Count;

    /// <summary>An order of packs that only another version of the game has is left to that one.</summary>
    public void TryParseStateResponse(RawNode state)
    {
        _items.Clear();
        _items.AddRange(state.GetNodeList("transactions").Select(node => new ShopV2WebShopItemModel(node, world)));
        _items.RemoveAll(item =>
            item.PackIds.Count == 0 || !item.PackIds.TrueForAll(world.References.ShopV2Packs.ContainsKey) || world.Player.Deliveries.Contains(item.TransactionId));
        if (_items.Count > 0)
            OnItemsReceived?.Invoke();
    }

    public bool HasNonCompleteItems() => AnyNonCompleteItem() is not null;

    public bool HasCompleteItems() => _items.Exists(item => item.IsTransactionCompleted);

    public ShopV2WebShopItemModel? AnyNonCompleteItem() => _items.Find(item => !item.IsTransactionCompleted);

    public ShopV2WebShopItemModel? PopCompleteItem()
    {
        var complete = _items.Find(item => item.IsTransactionCompleted);
        if (complete is not null)
            _items.Remove(complete);
        return complete;
    }

    /// <summary>There is nothing left to hand over.</summary>
    public void Remove(ShopV2WebShopItemModel item) => _items.Remove(item);

    public bool TryGetItemByTransactionId(string transactionId, [NotNullWhen(true)] out ShopV2WebShopItemModel? item)
    {
        item = _items.Find(other => other.TransactionId == transactionId);
        return item is not null;
    }

    public void SetItemTransactionCompleted(ShopV2WebShopItemModel item, string? revision)
    {
        item.TransactionRequestRevision = revision;
        item.IsTransactionCompleted = true;
        OnItemTransactionCompleted?.Invoke(item.TransactionId);
    }
}
