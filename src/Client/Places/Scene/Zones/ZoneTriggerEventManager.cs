using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>An area that does something to the characters who enter and leave it; its description says what.</summary>
public sealed class ZoneTriggerEventManager : ControllerBase
{
    [Authored] private TriggerEventManager _triggerEventManager;
    [Authored] private CapsuleCollider? _collider;

    private bool _enabled;

    /// <summary>None before <c>Init</c>, and for an id that the design data doesn't have.</summary>
    [NotAuthored]
    public ZoneTriggerHandler? ZoneTriggerHandler { get; private set; }

    /// <param name="battle">The scene.</param>
    /// <param name="owner">Whose aura, trail or trap it is.</param>
    /// <param name="id">Of the description; without one, that of the owner's avatar.</param>
    public void Init(BattleController battle, CharacterModel owner, string? id = null)
    {
        Init(battle, id ?? owner.AvatarId);
        ZoneTriggerHandler?.SetOwner(owner);
    }

    public void Init(BattleController battle, string id)
    {
        if (!battle.World.References.ZoneTriggerDescriptions.TryGetValue(id, out var description))
        {
            Owner.SetActive(false);
            return;
        }

        ZoneTriggerHandler = ZoneTriggerHandler.Create(battle, description);
        _collider?.Radius = description.Radius;
        _triggerEventManager.Init(this);
        Listen(_triggerEventManager, nameof(_triggerEventManager.OnContactsChanged), OnTriggerEvent);
        _enabled = true;
    }

    /// <summary>Whoever is inside leaves or enters with it.</summary>
    public void SetEnabled(bool isEnabled)
    {
        ZoneTriggerHandler?.Reset();
        _enabled |= isEnabled;
        foreach (var entity in _triggerEventManager.Contacts.ToArray())
            OnTriggerEvent(_triggerEventManager, entity, isEnabled, destruction: false);
        _enabled = isEnabled;
    }

    public void Dispose()
    {
        _triggerEventManager.Dispose();
        EndListening();
        (ZoneTriggerHandler, _enabled) = (null, false);
    }

    private void OnTriggerEvent(TriggerEventManager trigger, TriggerEntity entity, bool enter, bool destruction)
    {
        if (_enabled && entity.EntityOwner is GameCharacterController character)
            ZoneTriggerHandler?.ProcessContact(character, enter, trigger);
    }
}
