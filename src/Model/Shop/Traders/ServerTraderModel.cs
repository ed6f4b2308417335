/*
 * Holds the server's latest data for one trader and makes lot models from it on demand. Each new
 * set of data goes through SetData, which names the lots, validates them and only then raises
 * OnSlotsUpdated, so listeners see cleaned slots. MakeLots shows what the player's requirements
 * allow, and MakeLotForTransaction finds the lot on which a confirmed purchase is settled.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>A trader whose lots, prices and refresh time come from the server.</summary>
public sealed class ServerTraderModel : TraderModelBase
{
    private ServerTraderData _data;

    public ServerTraderModel(ServerTraderData data, World world)
        : base(data.Id ?? string.Empty, world)
    {
        _data = data;
        SetData(data);
    }

    public event Action? OnSlotsUpdated;

    public void SetData(ServerTraderData data)
    {
        _data = data;
        // The lot has to know its slot's key: MakeLotForTransaction looks a slot up by it, and the
        // lot model gives it out as SlotId.
        foreach ((string slot, var lot) in data.Slots)
            lot.Id = slot;
        Validate();
        OnSlotsUpdated?.Invoke();
    }

    /// <summary>Drops the items that this build doesn't know, and the lots that are left without a price or a reward.</summary>
    public void Validate()
    {
        // Loops over a copy, because slots are removed on the way.
        foreach ((string slot, var lot) in _data.Slots.ToArray())
        {
            if (!string.IsNullOrEmpty(lot.Reward.StackId) && !IsKnown(lot.Reward.StackId, "reward"))
                lot.Reward.StackId = null;
            foreach (string stackId in lot.Price.Stacks.Keys.Where(stackId => !IsKnown(stackId, "price")).ToArray())
                lot.Price.Stacks.Remove(stackId);

            // Comes after the unknown stacks are gone, as their loss may leave nothing. A lot
            // whose one price stack is unknown stays if it also costs 5 gold, and is removed if it
            // costs 0.
            if (lot.Reward is { StackId: null or "", GoldAmount: < 1 } || lot.Price is { Stacks.Count: 0, GoldAmount: < 1 })
            {
                _data.Slots.Remove(slot);
                GameLog.Error($"Server trader validation: lot '{slot}' removed because it has an invalid price or reward");
            }
        }
    }

    public override List<ITraderLotModel> MakeLots() =>
        [.. _data.Slots.Values.Where(IsOffered).Select(lot => new ServerTraderLotModel(lot, World))];

    /// <summary>
    /// Also true when no slots are left.
    /// </summary>
    public override bool CheckSoldOut() => _data.Slots.Values.All(lot => lot.Amount < 1);

    /// <summary>
    /// A refresh time that has passed gives 0, not a negative number.
    /// </summary>
    public override double GetTimeToNextUpdate() => Math.Max(_data.RefreshTs - World.TsNow.Now, 0);

    /// <summary>A purchase from before the last refresh is settled on its own copy of the lot.</summary>
    public ITraderLotModel MakeLotForTransaction(ServerTraderTransactionData transaction)
    {
        // An equal seed means that the slots are still those of the purchase, so the live lot is
        // taken and its amount goes down with the sale. With another seed, or if the slot is gone,
        // the transaction's own lot is used and the slots stay untouched.
        var current = transaction.Seed == _data.Seed ? _data.Slots.GetValueOrDefault(transaction.Lot.Id ?? string.Empty) : null;
        return new ServerTraderLotModel(current ?? transaction.Lot, World);
    }

    /// <summary>
    /// A requirement id that the references lack hides the lot.
    /// </summary>
    private bool IsOffered(ServerTraderLotData lot) =>
        string.IsNullOrEmpty(lot.RequirementId)
        || (World.References.Requirements.TryGetValue(lot.RequirementId, out var named) && named.Requirement.Check(World.Player, World));

    private bool IsKnown(string stackId, string role)
    {
        bool isKnown = World.References.InventoryStacks.ContainsKey(stackId);
        if (!isKnown)
            GameLog.Error($"Server trader validation: {role} stack '{stackId}' removed because it does not exist on the client side");
        return isKnown;
    }
}
