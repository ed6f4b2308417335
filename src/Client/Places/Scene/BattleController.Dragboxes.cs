/*
 * Pairs each dragbox model with a view. CreateDragboxViews handles those that exist and then
 * subscribes, so later ones come and go through the same two methods.
 */
using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <content>Keeps a view for everything in the location that can be carried.</content>
public sealed partial class BattleController
{
    public Dictionary<DragboxObjectModel, LocationDragboxController> Dragboxes { get; } = [];

    private void CreateDragboxViews()
    {
        var boxes = Location.DragboxObjects;
        foreach (var box in boxes.GetValues())
            CreateDragboxView(box);
        Listen(boxes, nameof(boxes.OnCreated), CreateDragboxView);
        Listen(boxes, nameof(boxes.OnRemoved), RemoveDragboxView);
    }

    private void CreateDragboxView(DragboxObjectModel box)
    {
        var place = SnapToFloor(box.Position);
        var (center, extents) = Location.Description.BorderBounds;
        var inside = Vector2.Clamp(place.xz(), (center - extents).xz(), (center + extents).xz());
        // A box outside the border is pulled in on x and z. With a centre of 0 and extents of 50,
        // x = 53 becomes 50. It is snapped again because the floor there may have another height,
        // and the model is moved along.
        if (inside != place.xz())
            box.SetPosition(place = SnapToFloor(inside.ToV3(place.Y)));
        Player.Replay.AssaultRecorder?.WriteDragBoxSpawn(box);
        if (LocationController.CreateLocationDecorObject(box.Description.Id, place, Angles.FromEuler(box.Rotation))
            is not LocationDragboxController view)
            return;

        view.SetModel(box);
        Dragboxes[box] = view;

        Vector3 SnapToFloor(Vector3 position) => Manager.PathfindingManager.SnapOnNavMesh(position, onlyY: true);
    }

    private void RemoveDragboxView(DragboxObjectModel box)
    {
        // A box whose decor was of another kind has no entry here, but its model is still removed
        // below.
        if (Dragboxes.Remove(box, out var view))
            LocationController.UnregisterController(view);
        box.Remove();
    }
}
