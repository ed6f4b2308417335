using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>The items that a task or an objective accepts: those of a list, those that pass a filter, or those that do both.</summary>
public sealed class InventoryStackFilterMultiDescription(RawNode node, References references)
{
    public InventoryStackFilterDescription? Filter { get; } = references.InventoryStackFilters.GetOptional(node, "stack_filter_id");

    /// <summary>Null accepts every item, an empty list none.</summary>
    public List<string>? StackIds { get; } = node.ContainsKey("stack_ids") ? node.GetIds<InventoryStackDescription>("stack_ids") : null;

    public bool Check(InventoryStackDescription item) => (StackIds?.Contains(item.Id) ?? true) && (Filter?.Check(item) ?? true);

    public bool TryGetSingleStackId(out string stackId, int index = 0)
    {
        if (StackIds is not null && StackIds.IsInRange(index))
        {
            stackId = StackIds[index];
            return true;
        }

        stackId = "";
        return false;
    }
}
