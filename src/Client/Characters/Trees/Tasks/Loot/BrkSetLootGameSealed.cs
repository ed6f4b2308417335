/*
 * Passes the flag on to the chest, true to seal it and false to unseal it, and fails only without
 * a chest.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Seals a chest, or breaks the seal.</summary>
public sealed class BrkSetLootGameSealed : InstantAction
{
    public SharedBrkLootObjectVariable lootObject = new();
    public SharedBool enable = new();

    protected override bool Try()
    {
        lootObject.Unwrap?.SetSealed(enable.Value);
        return lootObject.Unwrap is not null;
    }
}
