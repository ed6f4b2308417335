/*
 * Does its work once, in the constructor: it asks the persistent inventories for the box by its
 * key, passing the layout if the references have one, and keeps no state.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Items;

/// <summary>Sees to it that the player has a safe deposit box.</summary>
public sealed class BankOfficerModel
{
    public const string SafeDepositBoxKey = "safe_deposit_box";

    private const string LayoutId = "brk_safe_deposit_box";

    public BankOfficerModel(PersistentInventoriesModel persistentInventories, World world)
    {
        if (world.References.Inventories.TryGetValue(LayoutId, out var layout))
            persistentInventories.GetOrCreateInventories(SafeDepositBoxKey, layout);
        else
            persistentInventories.GetOrCreateInventories(SafeDepositBoxKey, out _);
    }
}
