using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Holds the box that a character carries.</summary>
public sealed class DragBoxAnimationController : AnimationSubController
{
    private const string DropObject = "ActionDropObject";

    // Metres from the body to the box's middle, and from the hands down to its bottom.
    private const float Reach = 0.58f;
    private const float GripHeight = 0.25f;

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
        PutAway(ActiveEquipment.DragBox);
        CurrentDragBox = dragBoxController?.Get<EquipmentController>();
        if (CurrentDragBox is null || Manager is null)
            return;
        CurrentDragBox.Init(Manager, null);
        Hub.PlaceEquipment(CurrentDragBox.Holdable);
        Hub.SwitchEquipmentIfAnimationNeeds();
    }

    public void ActivateDragBox(bool isActive) => CurrentDragBox?.Owner.SetActive(isActive);

    /// <summary>Keeps the box upright between both hands, however the one that it hangs on is turned.</summary>
    public void HoldLevel()
    {
        if (!CurrentDragBox.Alive())
            return;
        var height = Math.Max(Hub.RightPalmTransform.Position.Y - GripHeight, Transform.Position.Y);
        var place = (Transform.Position + Transform.Forward * Reach) with { Y = height };
        CurrentDragBox.Transform.SetWorld(place, Angles.LookRotation(-Transform.Forward, Vector3.UnitY));
    }

    public void DropCarryingObject() => Body.SetTrigger(DropObject);

    public void ResetTrigger() => Body.ResetTrigger(DropObject);
}
