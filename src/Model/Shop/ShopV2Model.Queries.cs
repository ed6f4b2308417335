using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;

namespace Murvel.Model.Shop;

/// <content>What is on sale.</content>
public sealed partial class ShopV2Model
{
    /// <summary>The slot in which the running chain offer is shown.</summary>
    public const string ChainOfferSlotId = "chain_offer";

    public IReadOnlyCollection<ShopV2PackModel> GetPacks() => _packs.Values;

    /// <summary>The listed ones.</summary>
    public List<ShopV2PackModel> GetActualPacks() => [.. _packs.Values.Where(pack => pack.IsActive)];

    public ShopV2PackModel? GetPack(string packId) => _packs.GetValueOrDefault(packId);

    public ShopV2PackModel? GetActualPackOrNull(string packId) => GetPack(packId) is { IsActive: true } pack ? pack : null;

    public bool IsPackActive(string packId) => GetActualPackOrNull(packId) is not null;

    /// <summary>Its time ran out before it was sold out.</summary>
    public bool IsPackExpired(string packId) => GetPack(packId) is { } pack && !pack.IsSold() && pack.IsExpired();

    public double TryGetPackCooldownTime(string packId) => GetPack(packId)?.GetCooldownTime() ?? 0;

    public List<ShopV2PackModel> GetActualPacksForTab(string tabId) =>
        GetActualPacks().FindAll(pack => pack.Description.Slot.Tab.Id == tabId);

    public List<ShopV2PackModel> GetActualPacksForSlot(string slotId) => slotId == ChainOfferSlotId && TryGetChainOfferPack(out var first)
        ? [first]
        : GetActualPacks().FindAll(pack => pack.Description.Slot.Id == slotId);

    /// <summary>The first pack of the running chain, which stands for all of it.</summary>
    public bool TryGetChainOfferPack([NotNullWhen(true)] out ShopV2PackModel? pack)
    {
        pack = _world.Player.ChainOffersModel.CurrentOffer is { IsActive: true } chain ? chain.Steps.GetValueOrDefault(1)?.Pack : null;
        return pack is not null;
    }

    public IReadOnlyList<ShopV2SlotDescription> GetSlots(string tabId) => References.ShopV2Tabs.GetValueOrDefault(tabId)?.Slots ?? [];

    public int GetSoldInSlot(string slotId) => _data.Slots.GetValueOrDefault(slotId)?.SoldAmount ?? 0;

    public string? GetLastShownPackForSlot(string slotId) => _data.Slots.GetValueOrDefault(slotId)?.LastShownPackId;

    /// <summary>Store purchases on a tab; without an id, on all.</summary>
    public int GetTransactionsCountInTab(string? tabId) =>
        string.IsNullOrEmpty(tabId) ? _data.Tabs.Values.Sum(tab => tab.TransactionsCount) : Tabs.GetTab(tabId)?.TransactionsCount ?? 0;

    /// <summary>A free one is preferred, unless those are to be skipped.</summary>
    public ShopV2PackModel? GetVipPack(bool skipFree)
    {
        var packs = GetUnsoldPacks(ShopV2PackType.Vip);
        return skipFree
            ? packs.Find(pack => !pack.Description.Payment.IsFreeOrAds)
            : packs.Find(pack => pack.Description.Payment.IsFreeOrAds) ?? packs.FirstOrDefault();
    }

    public ShopV2PackModel? GetFboPack() => GetUnsoldPacks(ShopV2PackType.FirstBuy).FirstOrDefault();

    /// <summary>The smallest pack of premium currency that covers the need, or else the largest.</summary>
    public ShopV2PackModel? GetDonutPack(int needMoney)
    {
        var packs = GetActualPacks().FindAll(pack => pack.GetDonutAmount() > 0);
        return packs.Where(pack => pack.GetDonutAmount() >= needMoney).MinBy(pack => pack.GetDonutAmount())
            ?? packs.MaxBy(pack => pack.GetDonutAmount());
    }

    public ShopV2PackModel? GetActivePackForCharacterKiosk(string kioskId)
    {
        var slotIds = References.ShopV2Kiosks[kioskId].SlotIds;
        return GetActualPacks().Find(pack => slotIds.Contains(pack.Description.Slot.Id));
    }

    public bool HasPackForCharacterKiosk(string kioskId) =>
        GetActivePackForCharacterKiosk(kioskId) is not null || _rotation.CheckHavePacksForKiosk(kioskId);

    private List<ShopV2PackModel> GetUnsoldPacks(ShopV2PackType type) =>
        GetActualPacks().FindAll(pack => pack.Description.Type == type && !pack.IsSold());
}
