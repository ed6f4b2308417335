/*
 * Works on what the location controller finds for the chest, not on the model itself, so it fails
 * if nothing is found there.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lets the player use a chest, or not.</summary>
public sealed class BrkSetLootObjectInteract : InstantAction
{
    public SharedBrkLootObjectVariable owner = new();
    public SharedBool enabled = new();

    protected override bool Try()
    {
        var chest = Context.LocationController.FindLootObject(owner.Unwrap);
        chest?.SetUseInteract(enabled.Value);
        return chest is not null;
    }
}
