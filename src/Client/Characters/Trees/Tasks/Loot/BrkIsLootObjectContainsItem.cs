/*
 * Without a chest the amount is null, and null > 0 is false, so the condition doesn't hold.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The chest holds this item.</summary>
public sealed class BrkIsLootObjectContainsItem : BrkConditional
{
    public SharedBrkLootObjectVariable target = new();
    public SharedString itemId = new();

    protected override bool Holds() => target.Unwrap?.Inventories.StackAmount(itemId.Text()) > 0;
}
