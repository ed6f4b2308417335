/*
 * Carries out a purchase in the same way for lots of the design and of the server, which
 * subclasses supply through MakeLots. Trade takes the price, hands out items and reward, counts
 * the sale and then tells the event bus and the listeners of Changed. It does not itself test
 * stock, ingredients or space, so a caller asks IsSold, CheckRecipe and CheckFreeSpace beforehand.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>What buying is like at any trader.</summary>
public abstract class TraderModelBase(string id, World world)
{
    private const string AnalyticsPlace = "trader";

    public event Action? Changed;

    public string Id => id;

    protected World World => world;

    public abstract List<ITraderLotModel> MakeLots();

    public abstract bool CheckSoldOut();

    /// <summary>Seconds until there are new lots.</summary>
    public abstract double GetTimeToNextUpdate();

    /// <summary>
    /// The length is tested first, so that no stack is looked up for a lot that gives no item.
    /// </summary>
    public bool CheckFreeSpace(ITraderLotModel lot) =>
        lot.ResultStackId.Length == 0
        || world.Player.Character.Inventories.StackAmountFreeSpace(world.References.InventoryStacks[lot.ResultStackId]) >= lot.ResultAmount;

    /// <summary>
    /// The amount may be split over several stacks, and each of them gets the level. A level of 0
    /// leaves them as they were created.
    /// </summary>
    public List<IInventoryStack> MakeStacks(string stackId, int amount, int itemLevel)
    {
        var stacks = world.References.InventoryStacks[stackId].CreateStacks(world, amount);
        if (itemLevel > 0)
            stacks.ForEach(stack => stack.SetLevel(itemLevel));
        return stacks;
    }

    /// <summary>Takes the items of the price and hands out the goods. Donuts, adverts and gold were settled by the caller.</summary>
    public void Trade(IBuilderModel builder, ITraderLotModel lot, TraderPaymentType paymentType)
    {
        // Gold is included because a server lot can cost stacks as well as gold. Donuts and
        // adverts replace the ingredients, so nothing is taken for them.
        if (paymentType is TraderPaymentType.Resources or TraderPaymentType.Gold)
            lot.PayResources(builder.StorageInventories);

        string subSource = AnalyticsName(paymentType);
        var player = world.Player;
        foreach (var stack in lot.ResultStackId.Length > 0 ? MakeStacks(lot.ResultStackId, lot.ResultAmount, lot.ResultItemLevel) : [])
        {
            world.Providers.Analytics.SendResourceGained(stack, stack.GetAmount(), AnalyticsPlace, subSource, null);

            // The bag may have filled up while an advert ran or the server answered.
            if (!player.Character.Inventories.Add(stack) && !player.Character.Equip.Add(stack))
                player.ShopInbox.Add(stack, ShopV2InboxItemType.Compensation);
        }

        // Awarded on top of the items, whatever the payment. The award happens inside the call,
        // and what it returns is reported as gained.
        if (lot.Reward is { } reward)
            world.Providers.Analytics.SendResourceGained(reward.Award(player, world), AnalyticsPlace, subSource);
        // Lots without limit have an Amount of 0 and are not counted. A server lot with 1 left
        // drops to 0 here and is sold from then on.
        if (lot.Amount > 0)
            lot.IncrementSoldAmount();
        world.WorldEventBus.SendBoughtFromTrader(id, lot.ResultStackId, lot.ResultAmount);
        // Raised last, so that listeners find the bag and the sold amount already changed.
        Changed?.Invoke();
    }

    private static string AnalyticsName(TraderPaymentType paymentType) => paymentType switch
    {
        TraderPaymentType.Resources => "resources",
        TraderPaymentType.Donut => "coins",
        TraderPaymentType.Ads => "ads",
        TraderPaymentType.Gold => "gold",
        _ => string.Empty,
    };
}
