/*
 * Lets the character pick up, carry and put down a box. Taking stores the box in HandledDragbox,
 * and pose, state flag and events are derived from that property, so it must be set or cleared
 * before UpdateDragboxPose and the change event run. While the box is carried, position changes of
 * the character are copied to the box's model; dropping hands the view back to the location.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <content>Carrying boxes.</content>
public sealed partial class GameCharacterController
{
    public event Action? OnHandleDragboxChange;

    public LocationDragboxController? HandledDragbox { get; private set; }

    public bool HasDragbox => HandledDragbox is not null;

    public void RaiseOnHandleDragboxChange() => OnHandleDragboxChange?.Invoke();

    /// <summary>Makes a box of this design id and takes it.</summary>
    public void TakeDragbox(string id)
    {
        var box =
            BattleController.Location.DragboxObjects.CreateDragboxObject(References.DragboxObjects[id], Model.Position, Model.Rotation);
        // The box now exists in the location, but it is taken only if a view is registered for it.
        if (BattleController.Dragboxes.TryGetValue(box, out var view))
            TakeDragbox(view);
    }

    public void TakeDragbox(LocationDragboxController box)
    {
        if (box.DragboxModel is not { } model)
            return;

        HandledDragbox = box;
        model.SetTakeStatus(true);
        // Picking up a box ends stealth.
        Model.States.Stealth.Deactivate();
        UpdateDragboxPose();
        World.Player.Replay.AssaultRecorder?.WriteDragBoxUp(Model, model);
        RaiseOnHandleDragboxChange();
    }

    public bool CanDropDragbox() => GameManager.PathfindingManager.CanDropDragbox(Transform.Rotation, Model.Position);

    /// <summary>Without arguments the box comes down where it is held, and faces the character. The rotation is in degrees.</summary>
    public void DropDragbox(Vector3? position = null, Vector3? rotation = null)
    {
        if (HandledDragbox is not { DragboxModel: { } model } box)
            return;

        // Cleared first, so that the pose, the state flag and the listeners below already see
        // empty hands.
        HandledDragbox = null;
        UpdateDragboxPose();
        RaiseOnHandleDragboxChange();
        var paths = GameManager.PathfindingManager;
        var place = position ?? paths.SnapOnNavMesh(box.Transform.Position, onlyY: true);
        var (center, extents) = BattleController.Location.Description.BorderBounds;
        // Holds the box inside the location's borders. With center 0 and extents 50, x = 53
        // becomes 50; the moved point may be off the mesh, so its height is snapped again.
        if (Vector3.Clamp(place, center - extents, center + extents) is var inside && inside != place)
            place = paths.SnapOnNavMesh(inside, onlyY: true);

        // Half a turn from the character's yaw: at 90 degrees the box gets -90.
        var turn = Angles.FromEuler(rotation ?? Model.Rotation - new Vector3(0, 180, 0));
        box.Owner.SetParent(BattleController.LocationController.Owner);
        box.SetPosition(place, turn, Vector3.One);
        box.Owner.SetActive(true);
        BattleController.LocationController.UpdateControllerPosition(box);
        model.SetPosition(place);
        model.SetRotation(Angles.ToEuler(turn));
        model.SetTakeStatus(false);
        World.Player.Replay.AssaultRecorder?.WriteDragBoxDown(Model, model);
    }

    /// <summary>
    /// A blow knocks the box loose only where it can be put down; otherwise the character keeps it.
    /// </summary>
    private void DropDragboxAfterHit()
    {
        if (!HasDragbox || !CanDropDragbox())
            return;

        Animation.DragBoxAnimationController.DropCarryingObject();
        DropDragbox();
    }

    /// <summary>
    /// Does nothing with empty hands, so callers needn't check.
    /// </summary>
    private void CarryDragboxTo(Vector3 position)
    {
        HandledDragbox?.DragboxModel?.SetPosition(position);
        HandledDragbox?.DragboxModel?.SetRotation(Model.Rotation);
    }

    private void UpdateDragboxPose()
    {
        Animation.DragBoxAnimationController.SetDragBox(HandledDragbox);
        Model.States.Dragbox.Set(HasDragbox);
    }
}
