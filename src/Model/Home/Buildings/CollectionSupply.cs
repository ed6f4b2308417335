using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Home;

/// <summary>Brings the player's items to the collection of a building or of one module of a clan's building, and completes it.</summary>
/// <param name="console">That of the building's location.</param>
/// <param name="module">Null for the building's own collection.</param>
public sealed class CollectionSupply(IBuilderConsole console, BuildingModel building, BuildingModuleModel? module, World world)
{
    private BuildingCollection? Collection => module is null ? building.Collection : module.Collection;

    private int Tier => module?.Description.Tier ?? building.Description.Tier;

    /// <summary>Brings all that is still missing and in store.</summary>
    public void BringAll(StorageInventories storage)
    {
        foreach (string id in Collection?.Description.Collections.Keys ?? [])
        {
            int amount = Math.Min(Collection!.GetStackRequiredAmount(id), storage.StackAmount(id));
            if (amount <= 0)
                continue;
            List<IInventoryStack> removed = [];
            storage.RemoveStackAmount(id, amount, allowPayFromInbox: false, removed);
            Add(id, amount, removed);
        }
    }

    /// <summary>Brings as much of one cell as is missing.</summary>
    /// <returns>False if the cell holds nothing that the collection needs, or doesn't let go of it.</returns>
    public bool Bring(IInventoryCell cell)
    {
        if (Collection is not { } collection || cell.Stack is not { } stack || !cell.CheckRemove(null) || !collection.CheckCollect(stack)
            || Math.Min(stack.GetAmount(), collection.GetStackRequiredAmount(stack.Id)) is not (> 0 and var amount))
            return false;

        Add(stack.Id, amount, [stack]);
        if (amount == stack.GetAmount())
            cell.Remove();
        else
            stack.ChangeAmount(-amount);
        return true;
    }

    /// <summary>Closes a collection that has everything.</summary>
    public bool Complete()
    {
        if (Collection is not { CanBeFinalized: true } collection || !collection.CheckComplete()
            || console.IsWaitingForServerApprove(building, module))
            return false;

        collection.Complete(notify: true);
        world.Player.ShopV2Model.PopulatePacks();
        if (building is ClanBuildingModel)
            world.Providers.Analytics.SendBuildingUpgrade(FindNextId() ?? "", Tier + 1);
        return true;
    }

    private void Add(string id, int amount, List<IInventoryStack> stacks)
    {
        world.Providers.Analytics.SendResourceSpendCustom(
            id, Collection!.Description.Id, amount, "collection", "",
            building is ClanBuildingModel ? new Dictionary<string, string> { ["building_level"] = Tier.ToStringLookup() } : null);
        if (module is null)
            console.AddToBuildingCollection(building, id, amount, stacks);
        else
            console.AddToModuleCollection(building, module, id, amount, stacks);
    }

    private string? FindNextId() => module is { Description.SubType: var kind }
        ? world.References.BuildingModules.Values.FirstOrDefault(next => next.SubType == kind && next.Tier == Tier + 1)?.Id
        : building.Description.NextTier?.Id;
}
