/*
 * Keeps track of the carried box and passes it to the hub that places equipment. SetDragBox
 * replaces the box or, given null, clears it; the other methods act on the current box or on the
 * body's drop trigger.
 */
namespace Murvel.Client.Animating;

/// <summary>Holds the box that a character carries.</summary>
public sealed class DragBoxAnimationController : AnimationSubController
{
    private const string DropObject = "ActionDropObject";

    [NotAuthored]
    public EquipmentController? CurrentDragBox { get; private set; }

    public override void Dispose()
    {
        CurrentDragBox = null;
        base.Dispose();
    }

    /// <param name="dragBoxController">The box's controller in the location, or none.</param>
    public void SetDragBox(Component? dragBoxController)
    {
        // Comes before the checks below, so that clearing the box puts away the equipment too.
        PutAway(ActiveEquipment.DragBox);
        CurrentDragBox = dragBoxController?.Get<EquipmentController>();
        // Without a Manager the box is remembered, but neither initialised nor placed.
        if (CurrentDragBox is null || Manager is null)
            return;
        CurrentDragBox.Init(Manager, null);
        Hub.PlaceEquipment(CurrentDragBox.Holdable);
        Hub.SwitchEquipmentIfAnimationNeeds();
    }

    public void ActivateDragBox(bool isActive) => CurrentDragBox?.Owner.SetActive(isActive);

    public void DropCarryingObject() => Body.SetTrigger(DropObject);

    public void ResetTrigger() => Body.ResetTrigger(DropObject);
}
