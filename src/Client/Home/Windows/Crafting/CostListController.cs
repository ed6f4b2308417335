/*
 * Shows one row for each known ingredient of a price, with the amount in storage beside the amount
 * needed.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>The ingredients of a price, counted against a storage. Its owner shows it again when that changes.</summary>
public sealed class CostListController : ControllerBase
{
    [Authored] private DescriptionResourceCostController _costPrefab;

    /// <summary>
    /// Made on the first Show and refilled by later ones.
    /// </summary>
    private InstantiableUiList<DescriptionResourceCostController>? _costControllers;

    public void Show(
        GameManager manager, StorageInventories storage, IEnumerable<KeyValuePair<string, int>> price, bool enoughIfAny = false)
    {
        var items = manager.RunningWorld.References.InventoryStacks;
        _costControllers ??= new(_costPrefab, Owner, manager);
        // Ids without a reference entry are skipped, which keeps the lookup below from failing: a
        // price of one known and one unknown item gives one row.
        _costControllers.Fill(
            price.Where(cost => items.ContainsKey(cost.Key)),
            (view, cost) => view.SetItem(items[cost.Key], storage.StackAmount(cost.Key), cost.Value, enoughIfAny));
    }
}
