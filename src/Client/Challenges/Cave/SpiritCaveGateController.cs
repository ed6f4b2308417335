/*
 * Runs a door that is locked or unlocked by a rule of the subclass, IsPassable, and opened by the
 * player's nearness. UpdateState turns the rule into IsLocked, the effects, the nav mesh and the
 * door, and has to be called whenever the rule's answer may have changed, for nothing in this
 * class watches it. Between those calls the trigger opens an unlocked door through OnTriggerEvent.
 * Both paths end in SetOpen, which alone changes _isOpen.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <summary>A veil of light across a way. Once it is unlocked it lets everybody through, and sinks when the player comes near.</summary>
public abstract class SpiritCaveGateController : LocationDecorController
{
    [Authored] private TweenVector3Animation _doorAnimation;
    [Authored] private SceneObject _lockedEffect;
    [Authored] private SceneObject _unlockedEffect;

    /// <summary>Shows from the opening until the gate is unlocked anew.</summary>
    [Authored] private SceneObject _openEffect;

    [Authored] private TriggerEventManager _openTrigger;
    [Authored] private string _doorSound = "";

    private bool _isOpen;

    [NotAuthored] public bool IsLocked { get; private set; } = true;

    protected SpiritCaveModel Model => BattleController.Player.SpiritCaveModel;

    protected abstract bool IsPassable { get; }

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        _openTrigger.Init(this);
        Listen(_openTrigger, nameof(_openTrigger.OnContactsChanged), OnTriggerEvent);
    }

    public override void Dispose()
    {
        base.Dispose();
        _openTrigger.Dispose();
    }

    public void UpdateState()
    {
        IsLocked = !IsPassable;
        _lockedEffect.SetActive(IsLocked);
        _unlockedEffect.SetActive(!IsLocked);
        if (!IsLocked)
            _openEffect.SetActive(false);
        // A player who already stands in the trigger when the gate unlocks raises no new contact,
        // so the present contacts are searched too. An open door stays open while unlocked, even
        // with nobody near; locking shuts it.
        SetOpen(!IsLocked && (_isOpen || _openTrigger.Contacts.Any(static entity => entity.Player() is not null)));
        SetNavMeshPlaced(IsLocked);
        BattleController.UpdateNavMesh();
    }

    private void OnTriggerEvent(TriggerEventManager trigger, TriggerEntity entity, bool enter, bool destruction)
    {
        if (enter && !IsLocked && entity.Player() is not null)
            SetOpen(true);
    }

    private void SetOpen(bool open)
    {
        // Without this, a repeated UpdateState would play the sound and the animation again.
        if (open == _isOpen)
            return;

        _isOpen = open;
        GameManager.SoundManager.PlaySound(_doorSound, Transform, is3D: true);
        if (!open)
        {
            _doorAnimation.PlayInvert();
            return;
        }

        _unlockedEffect.SetActive(false);
        _openEffect.SetActive(true);
        _doorAnimation.Play();
    }
}
