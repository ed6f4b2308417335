using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Offers to repair a damaged backpack that is better than every whole one.</summary>
[TypeKey<ContextOfferModel>("backpack_repair_durability_offer")]
public sealed class BackpackRepairDurabilityContextOfferModel(
    ContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    /// <summary>The inventories of the chest in the hut by the lake.</summary>
    private const string HutInventoryId = "swamp_hut_chest";

    /// <summary>Its record as it was at the last check that found a price.</summary>
    public DurabilityInventoryStackData? BackpackToRepair { get; private set; }

    public string? TransactionId { get; private set; }

    /// <summary>In percent.</summary>
    public int Discount { get; private set; }

    /// <summary>Only backpacks that the generator's price table lists are offered.</summary>
    public bool Check()
    {
        if (Description.Generator is not BackpackRepairDurabilityOfferGeneratorDescription { PriceTable: var prices })
            return false;
        string quantileId = World.Player.Quantile.Id;
        var backpacks = GetPlaces()
            .SelectMany(place => place.GetStacks<DurabilityInventoryStack>(TopBackpackComparer.BackpackTag))
            .ToLookup(stack => stack.Durability < stack.MaxDurability);
        var damaged = backpacks[true]
            .Where(stack => prices.Lists(stack.Id))
            .Max(TopBackpackComparer.ImplWithDurability);
        var whole = backpacks[false].Concat(GetWholeInHut()).Max(TopBackpackComparer.DefaultImpl);
        if (damaged is null || TopBackpackComparer.DefaultImpl.Compare(damaged, whole) <= 0)
            return false;
        if (prices.FindTransactionAndDiscount(damaged.Id, quantileId, out string transactionId, out int discount))
        {
            (BackpackToRepair, TransactionId, Discount) = (ShopV2RepairDurabilityItemModel.Snapshot(damaged), transactionId, discount);
        }
        else
        {
            DevelopmentBuild.Warning(
                "ContextOffers: backpack_repair_durability generator, fail log, "
                + $"no transaction for backpack {damaged.Id} quantile {quantileId}");
        }
        return true;
    }

    private IEnumerable<IInventories> GetPlaces() =>
    [
        World.Player.Character.Equip,
        World.Player.Character.Inventories,
        .. World.Player.Transport.IsActive ? [World.Player.Transport.Inventories] : Array.Empty<IInventories>(),
        .. World.GlobalMap.GetHomeLocation() is { } home ? OfferPlaces.InBuildings<RepairWorkbench>(home) : [],
    ];

    /// <summary>A damaged one there isn't offered: a repair can't reach it while its location isn't loaded.</summary>
    private IEnumerable<DurabilityInventoryStack> GetWholeInHut() =>
        World.PersistentInventories.TryGetInventories(HutInventoryId)?
            .GetStacks<DurabilityInventoryStack>(TopBackpackComparer.BackpackTag)
            .Where(stack => stack.Durability >= stack.MaxDurability) ?? [];
}
