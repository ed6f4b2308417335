/*
 * Finds a cheaper transaction for the rest of a building's collection. CollectContext must run
 * first: it clears the earlier result and fills the three properties only if the building is for
 * sale and a price is found. Check then reports whether there is a transaction, and the generator
 * reads all three.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when the player leaves a building's upgrade unpaid, and offers the rest for less.</summary>
[TypeKey<ContextOfferModel>("collection_shop_discount")]
public sealed class CollectionShopDiscountContextOfferModel(
    ContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    public string? BuildingInstanceId { get; private set; }
    public string? TransactionId { get; private set; }
    public int DiscountPercent { get; private set; }

    public bool Check() => !string.IsNullOrWhiteSpace(TransactionId);

    public void Reset() => (BuildingInstanceId, TransactionId, DiscountPercent) = (null, null, 0);

    public void CollectContext(BuildingModel building)
    {
        // Clearing first means that every early return leaves no transaction, so Check fails
        // instead of offering the previous building.
        Reset();
        var references = World.References;
        if (!IsForSale(building)
            || World.Player.ShopV2Model.BuildingCollections.CalculateCollectionTransactionId(building) is not { } regular
            || !references.ShopV2Common.TransactionIdToNumericValue.TryGetValue(regular, out double value))
            return;
        double target = value * (1 - World.Player.Quantile.CollectionShopDiscount);
        // Takes the lowest price group that isn't below the target. With a value of 10 and a
        // discount of 0.3 the target is 7, so of the groups 5, 8 and 12 it picks 8.
        var groups = references.ShopV2TransactionGroups.Values.Where(group => group.NumericValue >= target);
        if (groups.MinBy(group => group.NumericValue) is not { } cheaper)
            return;
        (BuildingInstanceId, TransactionId) = (building.InstanceId, cheaper.FirstTransaction);
        // Shows the discount really reached, not the one aimed for: 8 instead of 10 gives 20. A
        // group dearer than the regular price shows 0.
        DiscountPercent = value > 0 ? Math.Max(0, (int)Math.Round((1 - cheaper.NumericValue / value) * 100)) : 0;
    }

    /// <summary>
    /// The idle check applies only if the offer's generator asks for it.
    /// </summary>
    private bool IsForSale(BuildingModel building) =>
        building.Description is { Collection.CollectionShopPackId.Length: > 0, UpgradeRecipe: { } recipe }
        && ShopV2BuildingCollectionItemModel.HasAnythingToBuy(building)
        && World.Player.BattlepassLevel >= recipe.RequiredMinBpLevel
        && (Description.Generator is not CollectionShopDiscountOfferGeneratorDescription { CheckIdleBehaviour: true }
            || IsIdleWorkbench(building.Description));

    /// <summary>
    /// A building that isn't a workbench yet is judged by its next tier.
    /// </summary>
    private bool IsIdleWorkbench(BuildingDescription building) =>
        (building as WorkbenchBuildingDescription ?? building.NextTier as WorkbenchBuildingDescription) is { } workbench
        && World.References.Workbenches[workbench.Workbench].IdleBehaviour;
}
