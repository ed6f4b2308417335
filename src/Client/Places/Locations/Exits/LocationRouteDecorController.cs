/*
 * Ties a piece of decor to a route and keeps its visibility, sign and gate in step with that
 * route. Init registers the exit and hands its route to SetupRoute, which picks one of three ways:
 * hide it for an unmet requirement, let it follow a raid, or set up a gate and a sign. An opened
 * gate is saved as a switch in the location's global state, and OpenWhenNear waits for the player
 * to open a closed one. Dispose stops that wait, unregisters the exit and disposes the sign.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>An exit: it leads along one route, says where to, and may be a gate that opens once the route does.</summary>
public sealed class LocationRouteDecorController : LocationDecorController, IUseTargetController
{
    /// <summary>Metres from which the player opens a gate.</summary>
    private const float OpenRange = 4;

    /// <summary>Metres above an exit that doesn't say where its sign hangs.</summary>
    private const float HudOffset = 2;

    [Authored] private NoiseDissolveController? _noiseDissolveController;

    /// <summary>Has the states "Opened", "Closed" and "Opening".</summary>
    [Authored] private Animator? _animator;
    [Authored] private Transform? _hudPosition;
    [Authored] private bool _shortLocationNameInHud;

    private LocationEntranceHudController? _hudController;
    /// <summary>
    /// Copy of the saved switch for this gate; OnSetNavMeshPlaced reads it to keep an open gate off
    /// the nav mesh.
    /// </summary>
    private bool _openScenarioFinished;

    /// <summary>A face to walk through from its front, as wide and high as it is scaled.</summary>
    [Authored] public Transform? AcrossPortal { get; private set; }

    /// <summary>Without one it is plain decor.</summary>
    [NotAuthored] public NavigationMapRouteDescription? Route { get; private set; }

    /// <summary>The player has been told that the pet stays behind.</summary>
    [NotAuthored] public bool IsNoPetsAllowedApproved { get; private set; }

    /// <summary>No arrow points at it.</summary>
    [NotAuthored] public bool IsNotUsedForPlayerTracking { get; set; }

    public string ControllerTag => "route";

    public EntryPointContainer? EntryPointContainer => Container.EntryPointContainer;

    public bool HasAcrossPortal => AcrossPortal is not null && BattleController.Player.Description.AcrossPortal;

    private Dictionary<string, bool> SavedSwitches => LocationModel.GlobalState.Bool;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        battleController.LocationController.RegisterRouteController(this);
        // Without a generated item the decor gets no route. An item of another type, or one with
        // an empty route id, is logged as an error.
        if (genItem is RouteGenItem { RouteId.Length: > 0 } item)
            SetupRoute(location.References.NavigationMapRoutes[item.RouteId], setupHud: true);
        else if (genItem is not null)
            Stage.Log.Error("bad initParams type", this);
    }

    public void SetupRoute(NavigationMapRouteDescription? route, bool setupHud)
    {
        Route = route;
        if (route is null)
            return;

        // Returns before any listener is added, so nothing here shows the exit again until
        // SetupRoute is called anew.
        if (route.HideForFailedPlayerRequirement && route.GetClosedInfo(BattleController.World).IsClosedByRequirement)
        {
            SetVisible(false);
            return;
        }

        // The way to a clan that is raided is there as long as the raid.
        var raids = BattleController.Player.ClanPvP;
        if (raids.IsAssaultBase(route.Location.Id))
        {
            Listen(raids, nameof(raids.OnLocationChanged), (string _) => FollowRaid(route));
            Listen(BattleController, nameof(BattleController.OnInited), () => FollowRaid(route));
            // Hidden until FollowRaid finds the base visible, once the battle is inited or on a
            // later change.
            SetVisible(false);
            return;
        }

        if (route.OpenScenarioKey.Length > 0)
            SetupOpenScenario(route.OpenScenarioKey);
        else
            _noiseDissolveController?.HideObjectInstantly();
        // The sign hangs in the battle's interface, so it waits until the battle is inited.
        if (setupHud)
            Listen(BattleController, nameof(BattleController.OnInited), () => SetupHud(route));
    }

    public void SetAcrossPortalSize(float width, float height) => AcrossPortal?.LocalScale = new Vector3(width, height, 1);

    public void SetNoPetsAllowedApproved() => IsNoPetsAllowedApproved = true;

    /// <summary>A portal is walked through, not used.</summary>
    public bool CheckUse() => !HasAcrossPortal;

    /// <summary>
    /// An exit without a route doesn't count as closed.
    /// </summary>
    public bool IsClosed() => Route?.GetClosedInfo(BattleController.World) is { IsOpened: false };

    /// <summary>
    /// Without a route it compares above any real level.
    /// </summary>
    public int GetLevel() => Route?.Level ?? int.MaxValue;

    public override void Dispose()
    {
        StopAll();
        BattleController.LocationController.UnregisterRouteController(this);
        // The sign hangs under the HUD canvas, not under this object, so it has to be disposed
        // here.
        _hudController?.Dispose();
        _hudController = null;
        base.Dispose();
    }

    public override void SetVisibleForBuilder(bool visible)
    {
        base.SetVisibleForBuilder(visible);
        if (!visible)
            DevelopmentBuild.Warning(
                $"LocationRouteDecorController '{View.Id}' is decor that placed into builder restriction zone at position {Transform.Position}. "
                + "This was disabled by builder grid");
    }

    protected override void OnSetNavMeshPlaced()
    {
        if (_openScenarioFinished)
            SetNavMeshPlaced(false);
    }

    private void SetVisible(bool isVisible)
    {
        IsActivationOverriden = !isVisible;
        Owner.SetActive(isVisible);
    }

    private void FollowRaid(NavigationMapRouteDescription route)
    {
        var isVisible = BattleController.World.GlobalMapMovement.IsLocationVisible(route.Location.Id);
        SetVisible(isVisible);
        // The event can come again, and without this each call would leave another sign behind.
        _hudController?.Dispose();
        _hudController = null;
        if (isVisible)
            SetupHud(route);
    }

    private void SetupHud(NavigationMapRouteDescription route)
    {
        var ui = BattleController.BattleUiController.Container;
        _hudController = GameManager.CacheManager.TakeByPath<LocationEntranceHudController>("battle/EntranceHud", ui.HudCanvas.Owner);
        _hudController?.Init(GameManager, ui.MainCamera);
        _hudController?.Show(route, _hudPosition ?? Transform, _hudPosition is null ? HudOffset : 0, _shortLocationNameInHud);
    }

    private void SetupOpenScenario(string key)
    {
        // A route that is closed again forgets its opened gate: a saved true is removed, the
        // lookup gives false, and the gate starts closed and waits for the player once more.
        if (IsClosed())
            SavedSwitches.Remove(key);
        _openScenarioFinished = SavedSwitches.GetValueOrDefault(key);
        _animator?.Play(_openScenarioFinished ? "Opened" : "Closed");
        if (_openScenarioFinished)
        {
            _noiseDissolveController?.HideObjectInstantly();
            return;
        }

        _noiseDissolveController?.ShowObjectInstantly();
        Run(OpenWhenNear(key));
    }

    private IEnumerator OpenWhenNear(string key)
    {
        var pause = Wait.Seconds(0.5f);
        // The pause comes before the first check, and the player's position is read only while the
        // battle is playing. A route that opens with the player already in range is noticed within
        // about half a second.
        do
            yield return pause;
        while (!BattleController.IsPlaying || !BattleController.Player.Character.Position.IsInRange(Transform.Position, OpenRange)
            || IsClosed());

        _noiseDissolveController?.HideObject();
        _animator?.Play("Opening");
        // Set before the nav mesh is touched, so that OnSetNavMeshPlaced already sees the gate as
        // open. It is saved as the opening starts, so a later setup shows the gate opened at once,
        // unless the route has closed.
        SavedSwitches[key] = _openScenarioFinished = true;
        SetNavMeshPlaced(false);
        // Comes after the gate is taken off, so that the update can open the way.
        BattleController.UpdateNavMesh();
    }
}
