/*
 * Makes packs whose goods or price depend on the moment: repairs, pet boosters, tokens, battlepass
 * levels and the like. Methods that take a store product or work out a price do so before anything
 * is listed, then hand TryCreateOffer a callback that fills the pack. TryCreateOffer lists the
 * pack through TryCreateAndAddNewPack, runs the callback, and takes the pack down again if it ends
 * up without goods. Packs are kept by id in the list shared with the rest of the shop, so making
 * one again refills the same object and replaces what it offered before.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <content>Packs that are made for one occasion. Each method gives null when there is nothing to sell, or no way to pay for it.</content>
public sealed partial class ShopV2Model
{
    public const string RegularRepairPackId = "regular_repair_durability_offer_generator";
    public const string BackpackRepairPackId = "backpack_repair_durability_offer_generator";

    private int Level => _world.Player.BattlepassLevel;
    private string QuantileId => _world.Player.Quantile.Id;

    /// <summary>
    /// Null when the configured id has no table. FindRepairTransaction then finds no product and
    /// CanShowRepairOffer's comparison is false, so no repair is offered.
    /// </summary>
    private RegularRepairDurabilityPriceTableDescription? RepairPrices =>
        References.RegularRepairDurabilityPriceTable.GetValueOrDefault(References.ShopV2Common.RegularRepairDurabilityPriceTableId);

    public ShopV2PackModel? TryCreateContextOfferPack(string packId, OfferGeneratorResult offerContent)
    {
        if (TryCreateOffer(packId, offer => offer.InitContextOffer(offerContent)) is not { } pack)
            return null;
        // Raised after the pack is filled and kept, so listeners don't hear of one that was taken
        // down for lack of goods.
        OnOfferAdded?.Invoke(pack);
        return pack;
    }

    public ShopV2PackModel? TryCreatePersonalOfferPack(
        string packId, OfferDescription offer, string offerLocation, ServerOfferType offerType)
    {
        if (TryCreateOffer(packId, personal => personal.InitPersonalOffer(offer, offerLocation, offerType)) is not { } pack)
            return null;
        // Offers is told before the listeners of OnOfferAdded, so they run when it has already
        // handled the pack.
        Offers.OnPackCreated(pack, offer);
        OnOfferAdded?.Invoke(pack);
        return pack;
    }

    /// <summary>
    /// Has no fill step and no check for goods: the pack is returned just as listing it left it.
    /// </summary>
    public ShopV2PackModel? TryCreateFallbackOfferPack(string packId) => TryCreatePayablePack(packId);

    public ShopV2PackModel? TryCreateBuildingCollectionPack(string packId, string buildingInstanceId, string? transactionId) =>
        TryCreateOffer(packId, pack => pack.InitBuildingCollection(buildingInstanceId, transactionId));

    /// <param name="buildingInstanceId">The building to upgrade; none for a new one.</param>
    public ShopV2PackModel? TryCreateBuildingPack(
        string buildingId, string? buildingInstanceId, BuilderGridPosition position, int rotationIndex) =>
        TryCreateOffer(
            References.ShopV2Common.BuildingPackId, pack => pack.InitBuilding(buildingId, buildingInstanceId, position, rotationIndex));

    public ShopV2PackModel? TryCreatePetVaultSlotsPack() => _world.Player.Pets.PetVault.CanLevelUpSlots()
        ? TryCreateOffer(References.PetsCommon.PetVaultSlotsPackId, static pack => pack.InitPetVaultSlots())
        : null;

    public ShopV2PackModel? TryCreateFeederPack(string foodStackId, int foodStackAmount, string? transactionId) =>
        TryCreateOffer(References.ShopV2Common.FillFeederPackId, pack => pack.InitFeeder(foodStackId, foodStackAmount, transactionId));

    /// <summary>
    /// The product is looked up first, so a stack without durability or without a price leaves an
    /// already listed repair pack untouched.
    /// </summary>
    public ShopV2PackModel? TryCreatetRegularRepairPack(IInventoryStack? stack) =>
        stack is DurabilityInventoryStack worn && FindRepairTransaction(worn) is { } transactionId
            ? TryCreateOffer(RegularRepairPackId, pack => pack.InitRepair(worn, transactionId))
            : null;

    /// <summary>
    /// Only asks and lists nothing. The stack must be worn below a share of its maximum: with a
    /// factor of 0.3 and a maximum of 200 the limit is 60, so 59 qualifies and 60 doesn't.
    /// </summary>
    public bool CanShowRepairOffer(IInventoryStack? stack) =>
        stack is DurabilityInventoryStack worn
        && RepairPrices?.GetDurabilityFactorOrDefault(worn.Id) * worn.MaxDurability > worn.Durability
        && FindRepairTransaction(worn) is not null
        && CanBePaid(RegularRepairPackId);

    /// <summary>
    /// Also returns a pack that is no longer listed, unlike the check below, which accepts only an
    /// active one.
    /// </summary>
    public ShopV2PackModel? GetBackpackRepairOfferPackOrNull() => GetPack(BackpackRepairPackId);

    /// <summary>
    /// Compares the instance, not the item id, so a second stack of the same item doesn't match.
    /// Only the pack's first item is looked at.
    /// </summary>
    public bool IsBackpackRepairOfferTargetStack(IInventoryStack? stack) =>
        stack is DurabilityInventoryStack worn
        && GetActualPackOrNull(BackpackRepairPackId)?.GetResultItems() is [ShopV2BackpackRepairDurabilityItemModel repair, ..]
        && repair.StackInstanceId == worn.InstanceId;

    /// <param name="stacks">The boosters that the pet would need, by item id.</param>
    public ShopV2PackModel? TryCreatePetLevelingPack(string petInstanceId, IReadOnlyDictionary<string, int> stacks) =>
        GetBoostersPrice(stacks) is > 0 and var price && FindTransaction(price) is { } transactionId
            ? TryCreateOffer(References.PetsCommon.PetExperienceBoosterPackId, pack => pack.InitPetLeveling(petInstanceId, transactionId))
            : null;

    /// <summary>The DNA that a species lacks for its next rank.</summary>
    public ShopV2PackModel? CreateCodexPetRankUpPack(PetCodexRecordModel codexPet)
    {
        if (GetMissingDnaPrice(codexPet) is not { } price || FindTransaction(price) is not { } transactionId)
            return null;
        // Above zero here, since GetMissingDnaPrice gives no price when nothing is missing.
        int missing = codexPet.GetNextRankDnaPoints() - codexPet.DnaPoints;
        return TryCreateOffer(
            References.CodexBook.CodexPetRankUpPackId,
            pack => pack.InitCodexPetRankUp(codexPet.Description.Id, missing, transactionId));
    }

    public ShopV2PackModel? CreateGeneratedByCodexPetPack(PetCodexRecordDescription codexPet, int bpLevel) =>
        codexPet.ShopDescription?.PetPreset is { } preset && preset.GetCodexPetPreset(bpLevel) is { } terms
            ? TryCreateOffer(References.CodexBook.CodexPetPresetPackId, pack => pack.InitGeneratedByCodexPet(preset, terms, bpLevel))
            : null;

    public ShopV2PackModel? CreateGeneratedByWorkerPetPack(PetPresetDescription? petPreset, int bpLevel) =>
        petPreset?.GetWorkerPetPreset(bpLevel) is { } terms
            ? TryCreateOffer(
                References.WorkbenchSystem.WorkerPetPresetPackId, pack => pack.InitGeneratedByWorkerPet(petPreset, terms, bpLevel))
            : null;

    public ShopV2PackModel? CreateMasteryTokenPack(MasteryAbilityDescription ability)
    {
        if (_world.Player.MasteryTokens.GetTokenPack(ability) is not { } pack)
            return null;
        var mastering = References.MasteringSystem;
        var element = mastering.AbilityElements.GetValueOrDefault(ability);
        var tokens = new Dictionary<string, int>();
        // A rarity is left out if the element has no such token or its amount is not positive.
        // Amounts of 10, 0, 2 and 0 give at most two entries; with none left, no pack is made.
        Add(mastering.GetCommonToken(element), pack.TokenCommon);
        Add(mastering.GetRareToken(element), pack.TokenRare);
        Add(mastering.GetEpicToken(element), pack.TokenEpic);
        Add(mastering.GetMythicToken(element), pack.TokenMythic);
        return tokens.Count > 0
            ? TryCreateOffer(pack.ShopPackId, offer => offer.InitMasteryTokenPack(ability.Id, tokens, pack.GetTransactionId()))
            : null;

        void Add(MasteryTokenDescription? token, int amount)
        {
            if (token is not null && amount > 0)
                tokens[token.Id] = amount;
        }
    }

    public ShopV2PackModel? CreateBattlepassBuyLevelPack(string battlepassId, int levels, string shopPackId)
    {
        var system = _world.BattlepassSystem;
        if (!system.Battlepasses.Battlepasses.ContainsKey(battlepassId))
            return null;
        // Stays null for a battlepass that isn't cyclic or is outside its active period; the pack
        // is still made.
        string? variantId =
            system.TryGetCyclicBattlepass(battlepassId, out var cyclic) && cyclic.IsActivePeriod(out var variant) ? variant.Id : null;
        // The product is the pack's own, so it can be read only inside the callback, once the pack
        // exists.
        return TryCreateOffer(
            shopPackId, pack => pack.InitBattlepassBuyLevel(battlepassId, levels, variantId, pack.Payment.TransactionId));
    }

    /// <param name="tier">Of the story; none for a season.</param>
    public ShopV2PackModel? CreateBattlepassPremiumPack(string battlepassId, string lineId, int? tier)
    {
        var system = _world.BattlepassSystem;
        if (!system.Battlepasses.Battlepasses.ContainsKey(battlepassId)
            || !(References.BattlepassLines.ContainsKey(lineId) || ShopV2BattlepassPremiumItemModel.IsBundleLine(lineId)))
            return null;
        // A tier selects the story branch, where the variant stays null; without one, the season
        // must be in its active period to supply both values.
        string? packId = null, variantId = null;
        if (tier is { } storyTier)
            packId = system.TryGetStoryBattlepass(battlepassId, out var story)
                ? story.Description.Premium.GetShopPackId(storyTier, lineId)
                : null;
        else if (system.TryGetCyclicBattlepass(battlepassId, out var cyclic) && cyclic.IsActivePeriod(out var variant))
            (packId, variantId) = (cyclic.Description.PremiumLineShopPacks.GetValueOrDefault(lineId), variant.Id);
        // An empty id is turned down by TryCreatePayablePack, so a line without a shop pack gives
        // null.
        return TryCreateOffer(
            packId ?? "", pack => pack.InitBattlepassPremium(battlepassId, lineId, variantId, tier, pack.Payment.TransactionId));
    }

    private string? FindRepairTransaction(DurabilityInventoryStack worn) =>
        RepairPrices is { } prices && prices.FindTransactionId(worn.Id, Level, QuantileId, out string transactionId) ? transactionId : null;

    /// <summary>
    /// Uses the first price table only. Zero stands for no price, and TryCreatePetLevelingPack
    /// makes no pack for it.
    /// </summary>
    private double GetBoostersPrice(IReadOnlyDictionary<string, int> stacks) =>
        References.PetExperienceBoosterPriceTable.Values.FirstOrDefault()?.GetBoostersPrice(stacks, Level, QuantileId) ?? 0;

    private static double? GetMissingDnaPrice(PetCodexRecordModel codexPet)
    {
        int required = codexPet.GetNextRankDnaPoints();
        int missing = required - codexPet.DnaPoints;
        if (missing <= 0)
            return null;
        var rank = codexPet.PetDescription.PetSkin.Ranks.GetRank(codexPet.RankCapacity + 1);
        // The rank's price is charged for the missing share, but not less than its minimum. With
        // 50 points required and 20 owned, 30 are missing: a price of 100 gives 60, or 80 if that
        // is the minimum. Without the cast, 30 / 50 would be 0; the test for required below 1
        // avoids dividing by zero.
        double price = Math.Max(required < 1 ? 0 : (double)missing / required * rank.DnaPrice, rank.DnaPriceMin);
        if (price >= 0)
            return price;
        GameLog.Error(
            $"Final cost is negative: {price}. Base cost: {rank.DnaPrice}, min cost {rank.DnaPriceMin}, "
            + $"Missing: {missing}, required: {required}");
        return null;
    }

    /// <summary>
    /// An unknown id counts as payable; TryCreateAndAddNewPack then refuses it and logs a warning.
    /// </summary>
    private bool CanBePaid(string packId) => References.ShopV2Packs.GetValueOrDefault(packId)?.CanBePaid(_world) != false;

    private ShopV2PackModel? TryCreatePayablePack(string packId) =>
        packId.Length > 0 && CanBePaid(packId) ? TryCreateAndAddNewPack(packId) : null;

    private ShopV2PackModel? TryCreateOffer(string packId, Action<ShopV2PackModel> fill)
    {
        // From here on the pack is already listed, so one that turns out empty must be deactivated
        // or it would stay on sale.
        if (TryCreatePayablePack(packId) is not { } pack)
            return null;
        fill(pack);
        if (pack.GetResultItems().Count > 0)
            return pack;
        DeactivatePack(pack);
        return null;
    }

    /// <summary>
    /// Takes the first group that reaches the price, so the table must run from cheap to dear for
    /// it to be the closest. With groups of 1, 5 and 10, a price of 3.2 gives 5, and 12 gives null
    /// and so no pack. It compares the groups' own values, so no store prices are needed.
    /// </summary>
    private string? FindTransaction(double price) => GetClosestHigherPriceTransactionId(price, priceRegionalValue: false);
}
