/*
 * A missing chest gives null, not true, so it doesn't count as empty.
 */
namespace Murvel.Client.Characters;

/// <summary>The chest holds nothing.</summary>
public sealed class BrkIsLootObjectEmpty : BrkConditional
{
    public SharedBrkLootObjectVariable lootObject = new();

    protected override bool Holds() => lootObject.Unwrap?.Inventories.IsEmpty() == true;
}
