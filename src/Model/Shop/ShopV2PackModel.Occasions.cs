/*
 * Turns each occasion into item data and a store product id, then passes both to InitGenerated,
 * which writes them to the pack's record. These methods have to run after Init, because Init
 * resets the items, the product id, the expiry and the offer data. What they store is later read
 * by GetResultItems, GetPotentialItems and the payments.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <content>Fills a pack that was just listed for one occasion: what it gives, and the store product that pays for it.</content>
public sealed partial class ShopV2PackModel
{
    /// <param name="items">Null keeps those of its baskets.</param>
    public void InitGenerated(List<ShopV2ItemData>? items, string? transactionId)
    {
        // Null leaves what Init drew. An empty list does replace it, and since HasStoredItems is
        // then false, the purchase draws from the baskets.
        if (items is not null)
            _data.Items = items;
        // This runs for a null id too, so that both payments refresh their cached properties and
        // keep nothing from an earlier product.
        StoreTransactionId(transactionId);
    }

    public void InitContextOffer(OfferGeneratorResult offerContent)
    {
        // Zero leaves the discount that Init calculated. The flag makes GetDiscount return the
        // stored value even without a discount table, and keeps Validate from drawing it again on
        // load.
        if (offerContent.Discount != 0)
            (_data.Discount, _data.IsGeneratedDiscount) = (offerContent.Discount, true);
        // A value above zero is an absolute end time that GetExpiringTime prefers to the pack's
        // own timer; zero leaves that timer in charge.
        _data.ExpireTs = offerContent.ExpireTs;
        // An empty list becomes null here, so the items from Init survive.
        InitGenerated(offerContent.Items is { Count: > 0 } items ? items : null, offerContent.TransactionId);
    }

    public void InitPersonalOffer(OfferDescription offer, string location, ServerOfferType offerType)
    {
        // The record and the offer model get the same object; the constructor builds Offer from
        // the record's copy when the pack is loaded again.
        _data.OfferData = new ShopV2OfferData();
        _data.OfferViewId = offer.OfferViewId;
        _data.ExpireTs = offer.EndTs;
        // From here on IsHangedOffer is false, because it waits only for Offer to be set.
        Offer = new ShopV2OfferModel(_data.OfferData, Description.Id, _world);
        Offer.Init(offer, location, offerType);
        InitGenerated(Offer.BuildItems(offer), Offer.GetTransactionId(offer));
        // Raised last, so that listeners find the items, the product and the expiry in place.
        OnOfferUpdate?.Invoke();
    }

    public void InitBuildingCollection(string buildingInstanceId, string? transactionId) =>
        InitGenerated(ShopV2BuildingCollectionItemModel.Generate(buildingInstanceId, _world), transactionId);

    /// <param name="buildingInstanceId">The building to upgrade; none for a new one.</param>
    public void InitBuilding(string buildingId, string? buildingInstanceId, BuilderGridPosition position, int rotationIndex) => InitGenerated(
        ShopV2BuildingItemModel.Generate(buildingId, buildingInstanceId, position, rotationIndex, _world),
        ShopV2BuildingItemModel.GetTransactionId(buildingId, buildingInstanceId, _world));

    /// <summary>
    /// Only the store product is chosen here; the null keeps the items that the pack already has.
    /// </summary>
    public void InitPetVaultSlots() => InitGenerated(null, ShopV2PetVaultSlotsItemModel.GetTransactionId(_world));

    public void InitFeeder(string foodStackId, int foodStackAmount, string? transactionId) =>
        InitGenerated(ShopV2FillFeederItemModel.Generate(foodStackId, foodStackAmount), transactionId);

    public void InitRepair(DurabilityInventoryStack durabilityStack, string transactionId) =>
        InitGenerated(ShopV2RegularRepairDurabilityItemModel.Generate(durabilityStack), transactionId);

    public void InitPetLeveling(string petInstanceId, string transactionId) =>
        InitGenerated(ShopV2PetLevelingItemModel.Generate(petInstanceId), transactionId);

    public void InitCodexPetRankUp(string codexPetId, int dnaAmount, string transactionId) =>
        InitGenerated(ShopV2CodexPetRankUpItemModel.Generate(codexPetId, dnaAmount), transactionId);

    /// <summary>
    /// The product id comes from the codex preset, not from the pet preset; the flags tell the
    /// generator which kind of purchase it is.
    /// </summary>
    public void InitGeneratedByCodexPet(PetPresetDescription petPreset, CodexPetPresetDescription codexPetPreset, int playerLevel) =>
        InitGenerated(
            ShopV2PetItemModel.Generate(petPreset, playerLevel, isWorkerPurchase: false, isCodexPurchase: true),
            codexPetPreset.TransactionId);

    public void InitGeneratedByWorkerPet(PetPresetDescription petPreset, WorkerPetPresetDescription workerPetPreset, int playerLevel) =>
        InitGenerated(
            ShopV2PetItemModel.Generate(petPreset, playerLevel, isWorkerPurchase: true, isCodexPurchase: false),
            workerPetPreset.TransactionId);

    public void InitMasteryTokenPack(string abilityId, Dictionary<string, int> tokens, string? transactionId) =>
        InitGenerated(ShopV2MasteryTokenPackItemModel.Generate(abilityId, tokens), transactionId);

    public void InitBattlepassBuyLevel(string battlepassId, int levels, string? variantId, string? transactionId) =>
        InitGenerated(ShopV2BattlepassBuyLevelsModel.Generate(battlepassId, levels, variantId), transactionId);

    /// <param name="variantId">The season; none for the story.</param>
    /// <param name="tier">Of the story; none for a season.</param>
    public void InitBattlepassPremium(string battlepassId, string lineId, string? variantId, int? tier, string? transactionId) =>
        InitGenerated(ShopV2BattlepassPremiumItemModel.Generate(battlepassId, lineId, variantId, tier, _world), transactionId);
}
