namespace Murvel.Client.Characters;

/// <summary>Somebody is unlocking the chest; the first of them is stored.</summary>
public sealed class BrkIsChestUnlocking : BrkConditional
{
    public SharedBrkLootObjectVariable lootObject = new();
    public SharedBrkCharacterModelVariable unlocker = new();

    protected override bool Holds() => lootObject.Unwrap?.UnlockActionCharacters is [var first, ..] && unlocker.Store(first);
}
