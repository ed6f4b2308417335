namespace Murvel.Platform.Physics;

/// <summary>
/// A component that is told when colliders meet of which at least one is a trigger. Both objects are told, and the object with
/// the rigid body that a collider belongs to. All calls come after the physics step. Nothing reports an exit when an object is
/// switched off or destroyed; one that is switched on again enters anew.
/// </summary>
public interface ITriggerListener
{
    void OnTriggerEnter(Collider other);

    void OnTriggerExit(Collider other);
}
