/*
 * Gets from the character's model to its controller and switches the zone manager in its
 * container; without a controller or manager nothing changes and the task fails.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Switches the zone around a character on or off.</summary>
public sealed class BrkSetZoneTriggerEnabled : InstantAction
{
    public SharedBrkCharacterModelVariable target = new();
    public SharedBool enable = new();

    protected override bool Try()
    {
        var zones = Context.ControllerOf(target.Unwrap)?.CharacterContainer.ZoneTriggerEventManager;
        zones?.SetEnabled(enable.Value);
        return zones is not null;
    }
}
