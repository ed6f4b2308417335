/*
 * The record carries a food stack and an amount, which ValidateAndBuild checks against the design
 * data. Apply tries the home's storage first and falls back to the inbox, where the result dialog
 * tells the player so. The gain is reported either way.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>
/// Food for the feeder. It goes into the home's storage, or, unless all of it fits, to the inbox. Its pack is shown by its own name and
/// picture.
/// </summary>
public sealed class ShopV2FillFeederItemModel(ShopV2FillFeederItemData data, InventoryStackDescription food, World world)
    : ShopV2ItemModel(data, world)
{
    /// <summary>
    /// An empty id or an amount below 1 is dropped quietly; only an id that the design data lacks
    /// is logged.
    /// </summary>
    public static ShopV2FillFeederItemModel? ValidateAndBuild(ShopV2FillFeederItemData data, World world) =>
        data is { StackId: { Length: > 0 } id, StackAmount: > 0 }
        && world.References.InventoryStacks.FindOrLog(id, $"Missing StackId {id} for intent") is { } food
            ? new(data, food, world)
            : null;

    public static List<ShopV2ItemData> Generate(string foodStackId, int foodStackAmount) =>
        [new ShopV2FillFeederItemData { StackId = foodStackId, StackAmount = foodStackAmount }];

    public override void Apply(ShopV2PackDescription? pack)
    {
        // The dialog is shown from here only when the food went to the inbox.
        if (!TryStore())
        {
            bool isFree = IsFree(pack);
            World.Player.ShopInbox.Add(food.Id, data.StackAmount, null, GetInboxItemType(isFree), showInShop: !isFree);
            World.Providers.Dialogs.ShopV2ResultDialogControllerShow("", pack?.ResultTerm ?? "", isInbox: true);
        }
        World.Providers.Analytics.SendResourceGainedCustom(
            food.Id, data.StackAmount, pack?.GetAnalyticsSource(), pack?.GetAnalyticsSubSource(), 0, -1, null, "");
    }

    private bool TryStore()
    {
        // All or nothing: with 10 to give and room for 7, nothing is stored and the whole 10 go to
        // the inbox. Having no home counts as no room.
        if (World.GlobalMap.HomeBuilder?.StorageInventories is not { } storage
            || storage.StackAmountRefundSpace(food, data.StackAmount, []) < data.StackAmount)
            return false;
        // Stacks are created only after the check, so a refusal leaves none behind.
        foreach (var stack in food.CreateStacks(World, data.StackAmount))
        {
            if (!storage.AddRefund(stack, playerInventoryFirst: false))
                GameLog.Error($"Could not fit fill feeder pack reward {food.Id} x{stack.GetAmount()}");
        }
        return true;
    }
}
