/*
 * Keeps the items that a player has handed to the clan base as numbered requests until each is
 * confirmed or refused. The public methods for adding all end in the private Add, which numbers
 * the request and records what it holds. AcceptRequestStash then deletes a confirmed request or
 * marks a refused one with Refund, while Owe creates requests that are marked from the start.
 * RefundRequestStash moves marked items into storage bit by bit, and Settle shrinks and finally
 * deletes their requests.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;
using BuildingState = Murvel.Shared.Network.Clans.Building.BuildingState;
using ResourceConfirmationData = Murvel.Shared.Network.Clans.Building.ResourceConfirmationData;

namespace Murvel.Model.Company;

/// <summary>
/// Keeps what the player has put into the clan base until the server answers. What it accepts is forgotten; what it refuses goes
/// back into the player's storage as soon as there is room.
/// </summary>
public sealed class BuilderRequestStashSystemModel(BuilderRequestStashSystemData data, World world)
{
    /// <summary>The start of 2025, in seconds since the Unix epoch.</summary>
    private const double FirstNumberTs = 1735689600;

    /// <summary>
    /// Null while nothing waits. It belongs to this object and not to the request data.
    /// </summary>
    private List<KeyValuePair<string, List<BuildingState>>>? _confirmationUpdates;

    /// <summary>
    /// Evaluated anew over the live list at each use, so a loop that settles requests must run over
    /// a copy or stop after the first change.
    /// </summary>
    private IEnumerable<StashRequestData> Refused => data.RequestStashes.Where(request => request.Refund);

    public void AddToBuildingCollection(string buildingServerInstanceId, string stackId, int amount, IEnumerable<IInventoryStack> stacks) =>
        Add(new BuildingCollectionStashRequestData { BuildingServerInstanceId = buildingServerInstanceId }, stackId, amount, stacks);

    public void AddToModuleCollection(
        string buildingServerInstanceId, string? slotId, string stackId, int amount, IEnumerable<IInventoryStack> stacks) =>
        Add(new ModuleCollectionStashRequestData { BuildingServerInstanceId = buildingServerInstanceId, SlotId = slotId }, stackId, amount, stacks);

    public void AddFuel(string buildingServerInstanceId, string? slotId, string stackId, int amount, IEnumerable<IInventoryStack> stacks) =>
        Add(new FuelStashRequestData { BuildingServerInstanceId = buildingServerInstanceId, SlotId = slotId }, stackId, amount, stacks);

    public void AddDefenderEquip(string buildingServerInstanceId, string? defenceSlotId, string inventoryCellId, IInventoryStack stack)
    {
        var request = new DefenderEquipStashRequestData
        {
            BuildingServerInstanceId = buildingServerInstanceId,
            DefenceSlotId = defenceSlotId,
            InventoryCellId = inventoryCellId,
        };
        // The whole stack goes into the request with the amount it has at this moment, so the
        // caller must not have emptied it before.
        Add(request, stack.Id, stack.GetAmount(), [stack]);
    }

    public void AddDefenderFuel(string buildingServerInstanceId, string? defenceSlotId, IInventoryStack stack)
    {
        var request = new DefenderFuelStashRequestData { BuildingServerInstanceId = buildingServerInstanceId, DefenceSlotId = defenceSlotId };
        Add(request, stack.Id, stack.GetAmount(), [stack]);
    }

    /// <summary>For what never was a request to the server, but is to be given back like a refused one.</summary>
    public void Owe(string buildingServerInstanceId, IEnumerable<KeyValuePair<string, int>> items)
    {
        // Each item gets a request of its own. With Refund already set it doesn't count as open,
        // and the next RefundRequestStash tries to pay it out.
        foreach (var (stackId, amount) in items)
            Add(new BuildingCollectionStashRequestData { BuildingServerInstanceId = buildingServerInstanceId, Refund = true }, stackId, amount, []);
    }

    public void AcceptRequestStash(ResourceConfirmationData confirmation)
    {
        // A missing list counts as empty. Confirmations go first, so an index found in both lists
        // is deleted here and only logs a warning below.
        foreach (var index in confirmation.Confirmed ?? [])
            AcceptRequestStash(index, refund: false);
        foreach (var index in confirmation.Refunds ?? [])
            AcceptRequestStash(index, refund: true);
    }

    public void AcceptRequestStash(int stashIndex, bool refund)
    {
        if (data.RequestStashes.Find(request => request.Index == stashIndex) is not { } request)
        {
            GameLog.Warning($"RequestStash: no accept request stash {stashIndex}, already accepted");
        }
        else if (refund)
        {
            GameLog.Info($"RequestStash: refund {stashIndex} {string.Join(',', request.Resources.Select(item => $"{item.Key}:{item.Value}"))}");
            // Only the mark changes here. The items stay in the request until RefundRequestStash
            // finds room for them.
            request.Refund = true;
        }
        else
        {
            data.RequestStashes.Remove(request);
        }
    }

    /// <summary>
    /// Refused requests have had their answer, so they don't count, even while their items are
    /// still owed.
    /// </summary>
    public bool IsAnyNotAcceptedRequestStash() => data.RequestStashes.Exists(request => !request.Refund);

    public bool IsAnyRefund() => Refused.Any();

    /// <summary>The amounts that the player is still owed, by item.</summary>
    public OrderedDictionary<string, int> GetRefundResources() =>
        new(Refused.SelectMany(request => request.Resources).AggregateBy(item => item.Key, 0, (sum, item) => sum + item.Value));

    /// <summary>What doesn't fit stays owed.</summary>
    public void RefundRequestStash(BuilderModel builder)
    {
        // The totals are a fresh dictionary, so Refund may change the requests during the loop.
        // Two refused requests with 30 and 20 of an item give one total of 50. An item without
        // room doesn't keep the others from being tried.
        foreach (var (id, total) in GetRefundResources())
            Refund(builder, world.References.InventoryStacks[id], total);
    }

    /// <summary>Keeps the states of buildings until no request is open any more.</summary>
    public void EnqueueConfirmationUpdates(IEnumerable<KeyValuePair<string, List<BuildingState>>> updates) =>
        (_confirmationUpdates ??= []).AddRange(updates);

    /// <summary>
    /// Swaps in null and returns the old list in one step, so each batch is handed out once; null
    /// if nothing was waiting.
    /// </summary>
    public List<KeyValuePair<string, List<BuildingState>>>? TakeConfirmationUpdates() => Interlocked.Exchange(ref _confirmationUpdates, null);

    public string GetCurrentClanId() => world.Player.Clan.ClanUid;

    private void Add(StashRequestData request, string stackId, int amount, IEnumerable<IInventoryStack> stacks)
    {
        // By the clock: a player who goes on from an older save must not give a number again that the server has answered.
        request.Index = Math.Max(data.Index, (int)Math.Clamp(world.TsNow.Now - FirstNumberTs, 0, int.MaxValue / 2));
        // Keeps numbers rising even if the clock stands still or goes back: with 501 stored and
        // the clock at 500, the request gets 501 and 502 is stored.
        data.Index = request.Index + 1;
        request.ClanId = GetCurrentClanId();
        request.Resources[stackId] = amount;
        // Limited stacks are left out because TakeCounted makes them anew from the amount alone.
        // The others need their data, since TakeStored rebuilds the very piece that was given.
        request.StoredStacks.AddRange(stacks.Where(stack => stack is not LimitedInventoryStack).Select(stack => stack.Clone().GetData()));
        data.RequestStashes.Add(request);
    }

    private void Refund(BuilderModel builder, InventoryStackDescription item, int left)
    {
        var isCounted = item is LimitedInventoryStackDescription;
        while (left > 0)
        {
            // Counted items go back in portions of at most one full stack: 250 with a maximum of
            // 100 make 100, 100 and 50. Others go back one by one.
            var amount = isCounted ? Math.Min(left, item.MaxAmount) : 1;
            KeyValuePair<string, int>[] part = [new(item.Id, amount)];
            // Room is checked before anything is taken from a request, so a full storage leaves
            // the debt as it was. The result also tells AddRefund where to put the stack.
            var playerFirst = builder.CheckRefundSpace(string.Empty, true, part);
            if (!playerFirst && !builder.CheckRefundSpace(string.Empty, false, part))
                return;

            // Only TakeStored can return null, when no refused request has data for the item. The
            // debt then stays in the requests.
            if ((isCounted ? TakeCounted(item, amount) : TakeStored(item)) is not { } stack)
            {
                GameLog.Error($"RequestStash: failed to recover item \"{item.Id}\"/{left}, not recoverable data");
                return;
            }

            builder.StorageInventories.AddRefund(stack, playerFirst);
            left -= amount;
        }
    }

    private IInventoryStack TakeCounted(InventoryStackDescription item, int amount)
    {
        var left = amount;
        // The copy is needed because Settle may delete requests from the list. To take 50 from
        // requests that owe 30 and 40, the first is cleared and the second keeps 20.
        foreach (var request in Refused.ToList())
            left -= Settle(request, item.Id, left);
        return item.CreateStack(world, amount);
    }

    /// <summary>A single item comes back as it was given.</summary>
    private IInventoryStack? TakeStored(InventoryStackDescription item)
    {
        foreach (var request in Refused.Where(request => request.Resources.ContainsKey(item.Id)))
        {
            // FindIndex gives -1 if this request has no data for the item; another request may
            // still have it.
            if (request.StoredStacks.FindIndex(stack => stack.Id == item.Id) is not (>= 0 and var index))
                continue;

            var stored = request.StoredStacks.FastRemoveReorder(index);
            Settle(request, item.Id, 1);
            return InventoryStackFactory.CreateInventoryStack(item, stored, world);
        }

        return null;
    }

    /// <returns>How many of the items this request was owed.</returns>
    private int Settle(StashRequestData request, string id, int amount)
    {
        if (!request.Resources.TryGetValue(id, out var owed))
            return 0;

        // A partly paid debt stays, so 5 owed less 3 leaves 2. A debt paid in full removes the
        // item, and the request goes with its last item.
        if (owed > amount)
            request.Resources[id] = owed - amount;
        else if (request.Resources.Remove(id) && request.Resources.Count == 0)
            data.RequestStashes.Remove(request);
        return Math.Min(owed, amount);
    }
}
