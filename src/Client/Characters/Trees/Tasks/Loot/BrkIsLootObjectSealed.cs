/*
 * Without a chest the pattern doesn't match, so the condition doesn't hold.
 */
namespace Murvel.Client.Characters;

/// <summary>The chest is sealed.</summary>
public sealed class BrkIsLootObjectSealed : BrkConditional
{
    public SharedBrkLootObjectVariable lootObject = new();

    protected override bool Holds() => lootObject.Unwrap is { Sealed: true };
}
