/*
 * Doesn't hold without a chest either, as the pattern never matches null.
 */
namespace Murvel.Client.Characters;

/// <summary>The chest has been unlocked.</summary>
public sealed class BrkIsChestUnlocked : BrkConditional
{
    public SharedBrkLootObjectVariable lootObject = new();

    protected override bool Holds() => lootObject.Unwrap is { UnlockModel.State: true };
}
