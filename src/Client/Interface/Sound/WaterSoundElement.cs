/*
 * Copies a trigger zone from a prefab and tells characters' ambient sound when they enter or leave
 * it. Init makes the zone and starts listening, SetTriggerPosition then moves and widens it, and
 * Dispose takes it away. The zone is the only state, and contacts are handled from the event's
 * arguments alone.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>On water decor: places the zone in which characters hear it.</summary>
public sealed class WaterSoundElement : ControllerBase
{
    [Authored] private TriggerEventManager _waterTriggerPrefab;

    private TriggerEventManager? _triggerEventManager;

    public void Init()
    {
        // The copy hangs under the element's parent, beside the element and not below it, which is
        // why Dispose has to destroy it explicitly.
        _triggerEventManager = _waterTriggerPrefab.Owner.Copy(Owner.Parent, Transform.Position, Quaternion.Identity).Get<TriggerEventManager>()!;
        _triggerEventManager.Init(this);
        Listen(_triggerEventManager, nameof(TriggerEventManager.OnContactsChanged), OnContactsChanged);
    }

    /// <summary>Each call widens the zone again.</summary>
    public void SetTriggerPosition(Vector3 position, Vector3 scale)
    {
        // Before Init and after Dispose there is no zone, and both lines do nothing.
        _triggerEventManager?.Transform.Position = position;
        // Added to the present radius: with scale.Z at 1.5, a radius of 1 becomes 4, and 7 after a
        // second call.
        _triggerEventManager?.Get<CapsuleCollider>()?.Radius += 2 * scale.Z;
    }

    public void Dispose()
    {
        // The zone is an object of its own and may be gone already, so it is only touched while it
        // is alive.
        if (_triggerEventManager.Alive())
        {
            _triggerEventManager.Dispose();
            _triggerEventManager.Owner.Destroy();
        }

        _triggerEventManager = null;
        EndListening();
    }

    private static void OnContactsChanged(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction)
    {
        if (entity.EntityOwner is not IWaterListener listener)
            return;

        // The zone itself is the key: the trigger that was added on entry is the one removed on
        // leaving. Leaving because of destruction is treated the same way.
        if (entered)
            listener.AmbientSound.AddWaterSoundZone(trigger);
        else
            listener.AmbientSound.RemoveWaterSoundZone(trigger);
    }
}
