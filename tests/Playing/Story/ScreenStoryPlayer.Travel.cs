/*
 * Moves the hero within a location and from one to the next. Follow leaves by an exit or the
 * teleport and waits for the next battle controller; LookAround visits a grid of spots. Both rest
 * on WalkUntil, which steers by keys and sidesteps when stuck, and on Approach, which goes on
 * until the use key would act on the target. A failure goes through GiveUp, which bars the place
 * for a while and cancels the move; CanReach reads the same list, so the next choice falls
 * elsewhere.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Shared.Extensions;

namespace Murvel.Playing.Story;

/// <content>Walking.</content>
public sealed partial class ScreenStoryPlayer
{
    /// <summary>Metres between the places from which a location is searched.</summary>
    private const int Sight = 36;

    /// <summary>
    /// Until is in story time, as Time gives it. Entries that have run out stay in the list, so
    /// readers must compare Until with Time.
    /// </summary>
    private readonly List<(Vector3 Place, double Until)> _givenUp = [];

    /// <summary>What didn't work, so that something else had to do.</summary>
    public List<string> Setbacks { get; } = [];

    protected override bool IsAtTeleport => Pad is not null;

    private PathfindingManager Paths => _play.Game.PathfindingManager;

    /// <summary>
    /// Looked up at each use, because the nearest usable pad changes as the hero walks. Null if no
    /// pad can be used.
    /// </summary>
    private TeleportTargetController? Pad => _play.Battle.LocationController.Teleports.Where(static pad => pad.CheckUse())
        .MinBy(pad => Vector3.Distance(pad.Transform.Position, Hero.Position));

    protected override void Follow(NavigationMapRouteDescription route)
    {
        CloseWindows();
        if (Player.Invasion.CheckProcessing())
            throw new OperationCanceledException("stays for the raid");
        if (IsHome && Health < 0.8f && Level > 10)
            HealAtNexus();

        // The old controller is kept to tell the two stages of a change apart: first it stops
        // playing, then the game holds another one.
        var left = _play.Battle;
        if (route.UsedByNavigationMapTeleportation)
            Teleport(route);
        else
            Leave(_play.Exit(route.Id));
        if (!Await(() => !left.IsPlaying, 10))
            throw GiveUp(Hero.Position, $"doesn't get away by {route.Id}");
        // The arrival may be noted only when the new location plays, since Location reads from the
        // current battle.
        _play.UntilDone(() => _play.Game.BattleController != left).UntilPlaying();
        NoteArrival();
    }

    /// <summary>
    /// Needs a usable pad at the time of the call, because its position is read at once;
    /// IsAtTeleport tells whether there is one.
    /// </summary>
    protected override void StepOnTeleport() => Approach(() => Pad, Pad!.Transform.Position);

    protected override void LookAround(Func<bool> until)
    {
        // Sixteen spots around the origin, at -54, -18, 18 and 54 metres on either axis, as (0 -
        // 1.5) * 36 is -54. Those that can't be reached are dropped before the walk begins.
        var spots = (from x in Enumerable.Range(0, 4)
                     from z in Enumerable.Range(0, 4)
                     let spot = Paths.SnapOnNavMesh(new Vector3((x - 1.5f) * Sight, 0, (z - 1.5f) * Sight))
                     where CanReach(spot)
                     select spot).ToList();
        while (!until() && spots.Count > 0)
        {
            if (Health < 0.4f)
                throw new OperationCanceledException("is too weak to look further");
            var next = spots.MinBy(spot => Vector3.Distance(spot, Hero.Position));
            // Removed before the walk, so that a spot that isn't reached isn't tried again and the
            // loop comes to an end.
            spots.Remove(next);
            var frame = 0;
            // Within 6 metres is near enough. On the way the condition is asked only at every
            // fifteenth check; the loop asks it again after each spot.
            WalkUntil(() => next, () => Hero.Position.IsInRangeXZ(next, 6) || (++frame % 15 == 0 && until()));
        }
    }

    /// <summary>
    /// Refuses a place within a metre of one given up, or within 20 metres of a boss, unless the
    /// boss himself stands there and is the goal. The path comes last because it costs most; it
    /// must end within 3 metres of the place, and an empty path fails.
    /// </summary>
    protected override bool CanReach(Vector3 place) =>
        !_givenUp.Exists(spot => spot.Until > Time && spot.Place.IsInRangeXZ(place, 1))
        && !Location.Characters.GetValues().Any(boss => IsBoss(boss) && boss.Position.IsInRangeXZ(place, 20) && !boss.Position.IsInRangeXZ(place, 0.1f))
        && Paths.CalculatePathNoAllocExpensive(Hero.Position, Paths.SnapOnNavMesh(_play.Battle.LocationController.LocationTerrain.SampleTerrain3(place)))
            is [.., var end] && end.IsInRangeXZ(place, 3);

    protected override bool ClearWayTo(Vector3 place)
    {
        // Only a wall with something left, within 6 metres of the place and for which there is a
        // tool, is considered. The result tells that one was found and harvested at, not that the
        // way is now open.
        var wall = Location.ResourceObjects.ToList().Where(one => one.Description.Id.Contains("_wall") && one.Amount > 0
            && one.Position.IsInRangeXZ(place, 6) && HasTool(one.Description.ToolTag)).MinBy(one => Vector3.Distance(one.Position, Hero.Position));
        if (wall is not null)
            Harvest(wall, wall.Description.Stacks[0].Stack.Id);
        return wall is not null;
    }

    private void Leave(LocationRouteDecorController exit)
    {
        var (left, goal) = (_play.Battle, exit.Transform.Position);
        // Some exits may take the hero away as he walks in, others need the key, so the walk ends
        // on either, and E is pressed only if the old location still plays.
        WalkUntil(() => goal, () => !left.IsPlaying || _play.Targets.UseTarget == exit, seconds: 180);
        if (left.IsPlaying)
            _play.Press(Key.E);
    }

    private void Teleport(NavigationMapRouteDescription route)
    {
        StepOnTeleport();
        _play.Press(Key.E);
        if (!Await(() => _play.TopWindow is NavigationMapDialog, 5))
            throw GiveUp(Hero.Position, "can't use the teleport");

        // The whole island fits on the screen only from afar.
        if (_play.Pass(0.5).Player.NavigationMap.SelectedRoute != route)
        {
            _play.MoveMouse(new Vector2(200, 200)).Stage.Input.FeedScroll(new Vector2(0, -9));
            // Another route is still selected, and is dismissed before the wanted one is clicked.
            if (Player.NavigationMap.SelectedRoute is not null)
                _play.Press(Key.Escape);
            _play.Pass(1).Click(route.Id).Pass(0.4);
        }

        // This second press sets off on the selected route. If it costs coins, a warning comes
        // first and is confirmed.
        if (_play.Press(Key.E).TopWindow is SpendCoinsWarningDialog)
            _play.Pass(0.4).Click("confirmButton");
    }

    /// <summary>What is there is left alone for some minutes.</summary>
    private OperationCanceledException GiveUp(Vector3 place, string why)
    {
        // Adds the place for 300 seconds and hands back the exception for the caller to throw. The
        // new entry counts too, so the thirteenth that is still running throws Stuck instead,
        // which ends the endless trying of one place after another.
        _givenUp.Add((place, Time + 300));
        Setbacks.Add(why);
        return _givenUp.Count(spot => spot.Until > Time) > 12 ? throw Stuck($"Nothing works: {why}") : new OperationCanceledException(why);
    }

    /// <summary>Walks with the four keys. False if that takes too long or gets nowhere.</summary>
    private bool WalkUntil(Func<Vector3> goal, Func<bool> isThere, double seconds = 90)
    {
        CloseWindows();
        var (frame, mark, snags) = (0, Hero.Position, 0);
        // Ends on arrival, when time is up, or at the sixth snag. Every 45 frames the position is
        // compared with the last mark; less than half a metre of progress is a snag. The sidestep
        // turns by 100 degrees more each time, so 100, 200, 300, and doesn't repeat the direction
        // that has just failed.
        Await(() => snags > 5 || isThere(), seconds, () =>
        {
            // Eight directions don't fit every gap: a step to the side helps.
            if (++frame % 45 == 0 && Hero.Position.IsInRangeXZ(mark, 0.5f))
                _play.Steer(Vector3.Transform(goal() - Hero.Position, Angles.FromEuler(0, 100 * ++snags, 0))).Pass(0.4);
            if (frame % 45 == 0)
                mark = Hero.Position;
            if (frame % 2 == 1)
                _play.Steer(_play.WayTo(goal()));
        });
        _play.Steer(Vector3.Zero);
        // Judged before the last two frames, which let the released keys take effect.
        var hasArrived = isThere();
        _play.Frames(2);
        return hasArrived;
    }

    /// <summary>Walks up to something, and round it if need be, until it is what the use key acts on.</summary>
    private void Approach(Func<IUseTargetController?> find, Vector3 position)
    {
        // The target is looked up at each check. A missing one must not count, or null would equal
        // an empty UseTarget and the approach would seem to succeed.
        bool IsTarget() => find() is { } target && _play.Targets.UseTarget == target;
        WalkUntil(() => position, () => IsTarget() || Hero.Position.IsInRangeXZ(position, 1));
        if (!IsTarget() && _play.Targets.UseTarget is LocationResourceController { ResourceModel.Description.ToolTag: "" })
        {
            // What lies in the way is picked up.
            _play.Press(Key.E);
            Await(IsTarget, 2);
        }

        // Tries up to eight sides, 45 degrees apart: a point 5 metres out in each direction gives
        // the interaction point facing it. Stops as soon as the target is reached, or if it is
        // gone or has no entry points.
        for (var yaw = 0; yaw < 360 && !IsTarget() && find() is { EntryPointContainer: { } entry }; yaw += 45)
        {
            var side = entry.GetInteractionPoint(position + Vector3.Transform(5 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
            WalkUntil(() => side, () => IsTarget() || Hero.Position.IsInRangeXZ(side, 0.3f), seconds: 6);
        }

        // The target's position is what gets barred, not the hero's, so that CanReach turns it
        // down from now on.
        if (!IsTarget())
            throw GiveUp(position, $"can't get at what is at {position}, from {Hero.Position}, for {_play.Targets.UseTarget?.UseTargetId}");
    }

    private void Approach(BuildingModel building) =>
        Approach(() => _play.Battle.BuilderController.GetBuildingController(building), building.Position);
}
