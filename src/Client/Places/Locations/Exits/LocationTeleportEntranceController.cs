/*
 * Joins location decor to a teleport target: Init looks up the entrance named by the gen item and
 * hands it to the target, which then answers for tag, entry point and use. Each contact update
 * goes first to the near flag here, measured by the target's range, and then to the target's own
 * effects. A gen item of another kind, or one with an empty entrance id, gives the target no
 * scene, so it is neither in range nor usable.
 */
using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Decor that is a teleport's entrance. Coming near unlocks it, and makes it the place at which the game goes on.</summary>
public sealed class LocationTeleportEntranceController : LocationDecorController, IUseTargetController, IUseTargetDetectionUpdatable
{
    [Authored] private TeleportTargetController _teleportTargetController;

    private bool _isPlayerNear;

    public string? ControllerTag => _teleportTargetController.ControllerTag;

    public EntryPointContainer? EntryPointContainer => _teleportTargetController.EntryPointContainer;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        if (genItem is EntranceGenItem { EntranceId.Length: > 0 } item)
            _teleportTargetController.Init(battleController, location.References.NavigationMapEntrances[item.EntranceId]);
        else
            Stage.Log.Error($"TeleportEntrance, invalid decor type for teleport entrance gen item '{genItem?.ItemId}'", this);
    }

    public bool CheckUse() => _teleportTargetController.CheckUse();

    public bool ProcessUseContact(bool start, bool detach)
    {
        SetPlayerDetectionTrigger(!detach && _teleportTargetController.IsPlayerInRange);
        return _teleportTargetController.ProcessUseContact(start, detach);
    }

    public void SetPlayerDetectionTrigger(bool enter)
    {
        // Only the step from far to near counts: standing in range through many updates unlocks
        // once, and leaving and coming back does it again.
        if (enter && !_isPlayerNear && _teleportTargetController.Entrance is { } entrance)
        {
            BattleController.Player.NavigationMap.SetTeleportationUnlocked(entrance);
            BattleController.World.GlobalMapMovement.SetCustomEntranceId(entrance);
        }

        _isPlayerNear = enter;
    }

    public override void Dispose()
    {
        _teleportTargetController.Dispose();
        base.Dispose();
    }
}
