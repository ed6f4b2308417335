/*
 * Plays a clip for lifting or dropping and lets its named events move the box. A subclass's Use
 * picks the profile for Play, which subscribes to the character's animation events;
 * OnAnimationEvent passes each name to Handle, which calls End on the closing one. _handler is set
 * only while a clip is being listened to, and OnDropped calls End as well, so an interrupted
 * command also unsubscribes and gives movement back.
 */
using Murvel.Client.Places;

namespace Murvel.Client.Characters;

/// <summary>Lifts a box or puts it down. The clip's events say when; the character can't walk meanwhile.</summary>
public abstract class DragboxCommandTarget : UseEntryCharacterCommandTarget
{
    protected const string DropEvent = "drop_dragbox";

    private GameCharacterController? _handler;
    private int _trigger;

    /// <summary>Another animation may have taken the place of its own, whose last event then never comes.</summary>
    public override bool IsActionInProgress(GameCharacterController owner) =>
        _handler is not null && owner.Animation.LowLevel.LastActionTrigger == _trigger;

    public override void OnDropped() => End();

    protected void Play(GameCharacterController owner, string profile)
    {
        // Closes a clip left from an earlier use, so that the handler is not subscribed twice.
        End();
        // An unknown profile leaves _handler null, so no action counts as in progress.
        if (!owner.References.AnimationViews.TryGetValue(profile, out var view))
            return;
        if (Target is IDragboxSlotHandler && Target.EntryPointContainer is { } entry)
            owner.Model.SetDirectionTo(entry.Transform.Position);
        owner.Movement.SetCinematicMotionMode(false);
        // The trigger is read only after this call, so that it belongs to this clip and not to the
        // one before.
        owner.Animation.LowLevel.Animate(view);
        (_handler, _trigger) = (owner, owner.Animation.LowLevel.LastActionTrigger);
        owner.OnAnimationEvent += OnAnimationEvent;
    }

    /// <summary>
    /// May be called repeatedly: after the first call _handler is null and the rest does nothing.
    /// </summary>
    protected void End()
    {
        _handler?.OnAnimationEvent -= OnAnimationEvent;
        _handler?.Movement.FinishAnyUnmoveMotionMode();
        _handler = null;
    }

    protected abstract void Handle(GameCharacterController owner, string moment);

    private void OnAnimationEvent(object? sender, OnAnimationEventArgs args)
    {
        if (_handler is not null)
            Handle(_handler, args.AnimationName);
    }
}

/// <summary>Lifts a box from the ground or out of a slot.</summary>
public sealed class PickupDragboxCharacterCommandTarget : DragboxCommandTarget
{
    protected override void Use(GameCharacterController owner)
    {
        owner.Animation.DragBoxAnimationController.ResetTrigger();
        var ownProfile = (Target as LocationDragboxController)?.PickupAnimationProfile;
        Play(owner, (Target as IDragboxSlotHandler)?.PickupAnimationProfile ?? ownProfile ?? "");
    }

    protected override void Handle(GameCharacterController owner, string moment)
    {
        if (moment is "pickup_complete" or DropEvent)
            End();
        else if (moment == "pickup_dragbox" && FindBox(owner) is { } box)
            owner.TakeDragbox(box);
    }

    /// <summary>
    /// A slot hands out only the model, by which the box's controller is looked up. The result is
    /// null if the slot gives nothing or no controller is listed for the model, and then nothing is
    /// taken.
    /// </summary>
    private LocationDragboxController? FindBox(GameCharacterController owner) => Target is IDragboxSlotHandler slot
        ? slot.Pickup() is { } model ? owner.BattleController.Dragboxes.GetValueOrDefault(model) : null
        : Target as LocationDragboxController;
}

/// <summary>Puts the carried box down, into a slot if that takes it.</summary>
public sealed class DropDragboxCharacterCommandTarget : DragboxCommandTarget
{
    public override bool IsFinished(GameCharacterController owner) => IsUsed || !owner.HasDragbox;

    protected override void Use(GameCharacterController owner) =>
        Play(owner, (Target as IDragboxSlotHandler)?.DropAnimationProfile ?? owner.HandledDragbox?.DropAnimationProfile ?? "");

    protected override void Handle(GameCharacterController owner, string moment)
    {
        if (!moment.Equals(DropEvent, StringComparison.OrdinalIgnoreCase))
            return;
        // Read before the box is let go, because the slot is offered the model afterwards. If the
        // slot can't handle it, the box has simply been dropped.
        var box = owner.HandledDragbox?.DragboxModel;
        owner.DropDragbox();
        if (box is not null && Target is IDragboxSlotHandler slot && slot.CanHandle(box))
            slot.Put(box);
        End();
    }
}
