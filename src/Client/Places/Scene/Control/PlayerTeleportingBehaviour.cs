/*
 * A route started on the navigation map stays in _teleportingRoute until Update finds that nothing
 * is under way for it any more. The start handler acts at once or begins a preparation with a
 * progress bar and an effect. Within the current location that preparation is a teleport command
 * owned by _commandLock. For another location it is an action of the player, and Update changes
 * the location once the action has succeeded. HandlePlayerTeleported uses the pending route to
 * report the entrance that was reached.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Takes the player along a route that the map has started: at once, or after a preparation that can be broken off.</summary>
public sealed class PlayerTeleportingBehaviour : PlayerBehaviour
{
    /// <summary>Metres in front of the player.</summary>
    private const float PortalDistance = 1.4f;

    private readonly object _commandLock = new();
    private readonly ProgressBarSlot _progressBar;
    private NavigationMapRouteDescription? _teleportingRoute;
    private ActionProgressBehaviourAction? _switchingLocationAction;
    private FxObject? _teleportFxObject;

    public PlayerTeleportingBehaviour(BattleController battle) : base(battle)
    {
        _progressBar = new ProgressBarSlot(battle, "@PlayerProgressBar");
        Listen(Player.NavigationMap, nameof(NavigationMapModel.OnStartPlayerTeleportation), HandleStartPlayerTeleportation);
        Listen(PlayerModel, nameof(PlayerModel.OnTeleported), HandlePlayerTeleported);
    }

    private TeleportDescription Teleport => World.References.Teleport;

    public override void Update(double dt)
    {
        if (_teleportingRoute is not { } route || IsUnderWay())
            return;

        // Copied out before the fields are cleared, because its outcome still decides what
        // follows.
        var preparation = _switchingLocationAction;
        (_teleportingRoute, _switchingLocationAction) = (null, null);
        _progressBar.Hide();
        // A jump within the location leaves no action here, so it goes through BreakOff even when
        // it went well. That stops an effect still playing and shows no message.
        if (preparation is { IsSuccess: true })
            Battle.ChangeLocation(route);
        else
            BreakOff(saysSo: preparation is not null && !PlayerModel.IsDead);
        _teleportFxObject = null;
    }

    private void BreakOff(bool saysSo)
    {
        if (_teleportFxObject.Alive() && _teleportFxObject.IsSpawned)
            _teleportFxObject.SoftInterrupt();
        if (saysSo)
            Battle.BattleUiController.ShowHudNotify("ui_map_teleport_broken_off".ToLocalized(), BattleUiNotifyHudType.Fail);
    }

    /// <summary>
    /// A preparing action counts as broken off as soon as another action lies on top of it or it is
    /// gone from the player's actions. Without one, the command lock and the movement tell whether
    /// a jump is still running.
    /// </summary>
    private bool IsUnderWay() => _switchingLocationAction is { } action
        ? !action.IsSuccess && PlayerModel.Actions.Peek() == action
        : Owner.Command.IsCurrentOwner(_commandLock) || Owner.Movement.IsTeleporting;

    private void HandleStartPlayerTeleportation(NavigationMapRouteDescription route)
    {
        // A second route is ignored while one is pending; it would overwrite the state that Update
        // has yet to clear up.
        if (_teleportingRoute is not null)
            return;

        // Set before any jump below, since HandlePlayerTeleported takes the entrance from it.
        _teleportingRoute = route;
        var isPrepared = Player.NavigationMap.TeleportationAction;
        if (isPrepared)
            ShowPreparation();

        // If the current location lacks the entrance, the route is handled like one to another
        // location.
        if (Battle.Location.Description == route.GetTargetLocation().LastVersionLocation
            && Battle.LocationController.TryGetEntrance(route.Entrance, out var entrance))
        {
            if (isPrepared)
                Owner.Command.Teleport(entrance.Position, isPlayer: true, _commandLock);
            else
                Battle.TeleportController.ApplyTeleportation(Owner, entrance.Position);
        }
        else if (isPrepared)
        {
            _switchingLocationAction = PlayerModel.ActionProgressAction(Teleport.PreparingDuration, Teleport.PreparingAnimation);
            Battle.TeleportController.ApplyTeleportationPreparing(Owner);
        }
        else
        {
            Battle.ChangeLocation(route);
        }
    }

    private void ShowPreparation()
    {
        // Auto mode would go on gathering, and break the preparation off.
        Battle.BattleUiController.Container.MainUiController.Container.AutoUseController.SetButtonActive(false);
        Battle.BattleUiController.ResetAutoMode();
        _progressBar.Show(Owner.Transform, Teleport.PreparingDuration);
        _teleportFxObject = Battle.FxManager.Spawn(new FxSpawnArgs
        {
            PrefabPath = "@PortalHandFx", Position = PlayerModel.Position + PlayerModel.Forward * PortalDistance, SpawnIfOutOfCamera = true,
        });
    }

    private void HandlePlayerTeleported(Vector3 position)
    {
        Battle.CameraSystemController.InstantSetToFollowPosition();
        // What the player was walking up to is left behind.
        if (Owner.Command.IsCurrentOwner(Battle.PlayerController.UseBehaviors.CommandLock))
            Owner.Command.Stop();
        // A teleport without a pending route has no entrance to report.
        if (_teleportingRoute is not { Entrance: var entrance })
            return;

        World.GlobalMapMovement.SetCustomEntranceId(entrance);
        Player.NavigationMap.ProcessPlayerEntranceEntered(entrance);
    }
}
