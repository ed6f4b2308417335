/*
 * Puts a building's safe in its place when the battle is ready. The model remembers the instance
 * id of the box, by which a box that is still in the location is found and reused instead of
 * creating a second one.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>
/// Where the safe of an enemy clan's building stands, until it is stolen. One that was dropped elsewhere comes back here.
/// </summary>
public sealed class DragboxSlotController : ControllerBase
{
    [Authored] private Transform _spawnPoint;

    /// <summary>
    /// Only the event starts the work, so this has to be called before the battle raises OnInited.
    /// </summary>
    public void Setup(BattleController battle, ClanBuildingModel building) =>
        Listen(battle, nameof(battle.OnInited), () => SetupDragbox(battle, building));

    private void SetupDragbox(BattleController battle, ClanBuildingModel building)
    {
        var boxes = battle.Location.DragboxObjects;
        boxes.TryGetDragBoxByInstanceId(building.DragboxInstanceId ?? "", out var box);
        // On any base but an enemy's, after a theft, or for a building without a safe, a leftover
        // box is removed and its id forgotten.
        if (!battle.Location.IsEnemyClanBase || building is not { IsDragboxStolen: false, Description.DragboxId: { Length: > 0 } id })
        {
            if (box is not null)
                boxes.RemoveDragboxObject(box);
            building.DragboxInstanceId = null;
            return;
        }

        var (position, rotation) = (_spawnPoint.Position, Angles.ToEuler(_spawnPoint.Rotation));
        box ??= boxes.CreateDragboxObject(battle.World.References.DragboxObjects[id], position, rotation);
        building.DragboxInstanceId = box.InstanceId;
        // A reused box may lie elsewhere, so the position is set even when nothing was created.
        box.SetPosition(position);
        box.SetRotation(rotation);
        // The box may not have a view yet; the model's position is enough then.
        battle.Dragboxes.GetValueOrDefault(box)?.SetPosition(position, _spawnPoint.Rotation, Vector3.One);

        battle.Player.Replay.AssaultRecorder?.WriteDragBoxResetPosition(box);
    }
}
