/*
 * Holds only for an existing loot object with empty inventories; a missing one gives null, which
 * doesn't count as true.
 */
using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Loot;

/// <summary>The chest holds nothing.</summary>
public sealed class BrkIsLootObjectEmpty : BrkConditional
{
    public SharedBrkLootObjectVariable lootObject = new();

    protected override bool Holds() => lootObject.Unwrap?.Inventories.IsEmpty() == true;
}
