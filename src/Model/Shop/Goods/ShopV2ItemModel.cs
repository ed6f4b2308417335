using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>One thing that a pack gives: it tells the shop's windows how it looks, and hands itself to the player.</summary>
public abstract class ShopV2ItemModel(ShopV2ItemData data, World world)
{
    public ShowV2ItemAppearanceType AppearanceType => (ShowV2ItemAppearanceType)data.AppearanceType;
    public string? TrackingCoinId => data.TrackingCoinId;

    /// <summary>It is listed among its pack's contents.</summary>
    public virtual bool IsVisible => true;

    /// <summary>The result of buying it shows a pet.</summary>
    public virtual bool IsPetResult => false;

    protected World World { get; } = world;

    public ShopV2ItemData GetData() => data;

    public virtual string? GetIcon() => null;

    /// <summary>A term, or for some kinds a text that is translated already.</summary>
    public virtual string? GetName() => null;

    public virtual int GetAmount() => 1;

    public virtual string GetFormattedAmount() => GetAmount().ToStringLookup();

    public virtual bool IsAmountShown() => false;

    public virtual Rarity GetRarity() => Rarity.Common;

    public virtual InventoryStackDescription? GetStackDescription() => null;

    public virtual InventoryStackRatingDescription? CalculateRating() => null;

    public virtual ElementDescription? GetElement() => null;

    public virtual PetModel? GetResultPet() => null;

    public virtual PetCodexRecordDescription? GetCodexPet() => null;

    public virtual ITooltipModel? GetTooltip() => GetCodexPet() is { } species ? new MurvelDnaTooltipModel(species) : null;

    /// <param name="pack">The pack that gave it; null if the game no longer has that.</param>
    public abstract void Apply(ShopV2PackDescription? pack);

    protected static bool IsFree(ShopV2PackDescription? pack) => pack?.Payment.IsFreeOrAds == true;

    protected static ShopV2InboxItemType GetInboxItemType(bool isFree) => isFree ? ShopV2InboxItemType.Ads : ShopV2InboxItemType.Purchased;
}
