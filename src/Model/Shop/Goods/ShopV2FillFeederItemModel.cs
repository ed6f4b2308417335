using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>Food for the feeder. It goes into the home's storage, or, unless all of it fits, to the inbox.</summary>
public sealed class ShopV2FillFeederItemModel(ShopV2FillFeederItemData data, InventoryStackDescription food, World world)
    : ShopV2InventoryItemModel(data, food, new Dictionary<string, float>(), new Dictionary<string, float>(), world)
{
    public static ShopV2FillFeederItemModel? ValidateAndBuild(ShopV2FillFeederItemData data, World world) =>
        data is { StackId: { Length: > 0 } id, StackAmount: > 0 }
        && world.References.InventoryStacks.FindOrLog(id, $"Missing StackId {id} for intent") is { } food
            ? new(data, food, world)
            : null;

    public static List<ShopV2ItemData> Generate(string foodStackId, int foodStackAmount) =>
        [new ShopV2FillFeederItemData { StackId = foodStackId, StackAmount = foodStackAmount }];

    public override int GetAmount() => data.StackAmount;

    public override void Apply(ShopV2PackDescription? pack)
    {
        if (!TryStore())
        {
            AddToInbox(IsFree(pack));
            World.Providers.Dialogs.ShopV2ResultDialogControllerShow("", pack?.ResultTerm ?? "", isInbox: true);
        }
        ReportGain(pack);
    }

    private bool TryStore()
    {
        if (World.GlobalMap.HomeBuilder?.StorageInventories is not { } storage
            || storage.StackAmountRefundSpace(StackDescription, GetAmount(), []) < GetAmount())
            return false;
        foreach (var stack in StackDescription.CreateStacks(World, GetAmount()))
        {
            if (!storage.AddRefund(stack, playerInventoryFirst: false))
                GameLog.Error($"Could not fit fill feeder pack reward {StackId} x{stack.GetAmount()}");
        }
        return true;
    }
}
