/*
 * Gives each body of a character's ragdoll one impulse when the character enters the trigger on
 * this object. Enabling the controller sets up the trigger and listens to its contacts. A flag on
 * the character's animation remembers that it is in a force zone, so that the push isn't repeated.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;

namespace Murvel.Client.Interface;

/// <summary>Pushes the ragdoll of a character that falls into it.</summary>
public sealed class AddForceZoneController : ControllerBase
{
    /// <summary>An impulse for each body, in the world's axes.</summary>
    public Vector3 Force { get; set; }

    /// <summary>
    /// On entry the character is also snapped to its chunk, and on leaving its ragdoll may freeze
    /// by itself again.
    /// </summary>
    public bool AttachToChunk { get; set; } = true;

    protected override void OnEnable()
    {
        var trigger = Get<TriggerEventManager>();
        trigger?.Init(this, releaseOnDisable: true);
        ListenWhileShown(trigger, nameof(trigger.OnContactsChanged), OnContactsChanged);
    }

    private void OnContactsChanged(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction)
    {
        if (entity.EntityOwner is not GameCharacterController { ActiveSkeleton.RagdollController: { } ragdoll } character)
            return;

        // Read before the next line overwrites it. A character already marked as inside gets no
        // second impulse, while one that has left is pushed again when it returns.
        var pushed = character.Animation.InForceZone;
        character.Animation.InForceZone = entered;
        if (!entered)
        {
            if (AttachToChunk)
                ragdoll.EnableAutoFreeze(true);
            return;
        }

        ragdoll.EnableAutoFreeze(false);
        if (AttachToChunk)
            character.SnapToChunk();

        for (var i = 0; !pushed && i < ragdoll.RagdollRigidbodies.Count; i++)
            ragdoll.AddImpulse(i, Force, ImpulseType.Force);
    }
}
