/*
 * Sends the player through exits, gates and teleports of a running PlaySession and checks where
 * they come out, what they are told and what the old scenes leave in memory. A test sets off the
 * change by key, by walking or by a direct call, and waits for the arrival before it looks
 * further. Battle stands for the present scene, so a test that must tell whether the scene has
 * changed keeps the earlier Battle in a local and compares. The private helpers at the end start a
 * teleport, look for its shield, and travel and count for the search for leftovers.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Tests.Interface;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

/// <summary>Exits, teleports, and the switch from scene to scene.</summary>
public class TravelTests
{
    [Fact]
    public void ThePlayerLeavesByTheUseKeyAndComesBackByStandingAtTheExit()
    {
        using var play = PlaySession.AtHome();
        var gate = play.Exit("home_to_field");
        play.PutAt(gate.Transform.Position + 4 * Vector3.UnitZ).Pass(1).Picture("travel_gate");
        Assert.True(play.Shows(gate.Route!.GetTargetLocation().Name.ToLocalized()));

        play.StandAt(gate).UntilArrived(it => it.Press(Key.E)).Pass(1).Picture("travel_field");
        Assert.Equal("field_from_home", play.Battle.PlayerLocationEntrance.Entrance.Id);
        // Three seconds after arriving the player must still be in the field and not have been led
        // straight back.
        play.Pass(3);
        Assert.False(play.Battle.IsHome);

        play.UntilArrived(it => it.WalkTo(it.Exit("field_to_home").Transform.Position, within: 1.2f));
        Assert.True(play.Battle.IsHome);
        Assert.True(play.Character.Position.IsInRangeXZ(play.Exit("home_to_field").Transform.Position, 12));
    }

    [Fact]
    public void WhoeverStaysAtAGateTravels()
    {
        using var play = PlaySession.InMidGame();
        var gate = play.Exit("home_to_field").Transform;
        // The gate's own negative X axis, turned into the world. For an unturned gate it is (-1,
        // 0, 0), and the player is put at gate + (1, 0, 0), one metre to the inner side.
        var outwards = Vector3.Transform(-Vector3.UnitX, gate.Rotation);
        // The step does nothing but let frames run, so that no key and no movement can be what
        // sets off the journey.
        play.PutAt(gate.Position - outwards).UntilArrived(static it => it.Frames());
        Assert.Equal("field_from_home", play.Battle.PlayerLocationEntrance.Entrance.Id);
    }

    /// <summary>The rock behind the mouth still stands when the bars are gone.</summary>
    [Fact]
    public void WhoeverWalksIntoTheMineIsLedIn()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(45)).Travel("forest_to_foothill");
        play.Character.Immortal.SetImmortalBehavior(true);
        var mouth = play.Exit("foothill_to_cave");
        var inwards = -mouth.Transform.Right;
        // Starts three metres before the mouth and waits for the bars to leave the navigation
        // mesh. Steering inwards any sooner would run against them.
        play.PutAt(mouth.Transform.Position - (3 * inwards)).Until(() => !mouth.IsNavMeshPlaced(), 5).Pass(1);

        play.Steer(inwards).Until(() => !play.Battle.IsPlaying, 5);
    }

    [Fact]
    public void AnExitThatTheStoryHasNotOpenedSaysSo()
    {
        using var play = PlaySession.AtHome();
        var field = play.Travel("home_to_field").Battle;
        var gate = play.Exit("field_to_forest");

        play.StandAt(gate).Press(Key.E).Until(() => play.Shows(gate.Route!.ClosedNotification.ToLocalized())).Pass(0.4)
            .Picture("travel_closed");

        // Comparing the Battle object itself shows that no other scene has taken its place two
        // seconds after the refusal.
        Assert.True(play.Pass(2).Battle == field && field.IsPlaying);
    }

    [Fact]
    public void ASlowComputerDrawsFramesBeforeThePlayersPetsAndTheSceneAreReady()
    {
        using var play = PlaySession.AtHome(options: new()
        {
            Tutorial = true,
            Settings = static settings => settings with { Development = settings.Development with { LoadingSteps = 0 } },
        });
        play.Travel("home_to_field").Pass(1);
        Assert.True(play.Battle.IsPlaying);
    }

    [Fact]
    public void TheFirstVisitToAPlaceIsGreeted()
    {
        // In a game under way the lake may have been seen already. Emptying the list makes this a
        // first visit, which alone is greeted.
        using var play = PlaySession.InMidGame(static test => test.Profile.Player.VisitedLocations.Clear());
        play.Game.Scope.Enter();
        play.Battle.ChangeLocation(play.References.NavigationMapRoutes["forest_to_lake"]);
        play.UntilDone(() => play.Shows("welcome_lake".ToLocalized())).Pass(0.6).Picture("travel_welcome");
        Assert.True(play.Player.VisitedLocations.HasArrivedAt(play.Battle.Location.Id));
    }

    [Fact]
    public void ThePlayerLeavesTheArenaOverItsEdge()
    {
        using var play = PlaySession.InMidGame().Travel("field_to_arena");
        // Steering goes on until it is changed, so it is set to zero once the player has arrived.
        play.PutAt(-32 * Vector3.UnitX).UntilArrived(static it => it.Steer(-Vector3.UnitX)).Steer(Vector3.Zero);
        Assert.EndsWith("field", play.World.GlobalMapMovement.GlobalMapLocationDescription.Id);
    }

    [Fact]
    public void TheMineUnbarsItselfForWhoeverComesNear()
    {
        using var play = PlaySession.InMidGame().Travel("forest_to_foothill");
        var (mine, switches) = (play.Exit("foothill_to_cave"), play.Battle.Location.GlobalState.Bool);
        play.PutAt(mine.Transform.Position + Vector3.Transform(9 * Vector3.UnitX, mine.Transform.Rotation)).Pass(1).Picture("travel_mine_barred");
        // The switch may not exist before it is first set, hence the default here. The indexer
        // below demands that it is there by then.
        Assert.False(switches.GetValueOrDefault("mine_gate"));

        // At 9 metres the gate stayed barred, and at 3.4 metres it must open without a key being
        // pressed.
        play.PutAt(mine.Transform.Position + Vector3.Transform(3.4f * Vector3.UnitX, mine.Transform.Rotation)).Pass(2.5).Picture("travel_mine_open");
        Assert.True(switches["mine_gate"]);
    }

    [Fact]
    public void ATeleportTakesItsTimeAndAStepBreaksItOff()
    {
        using var play = PlaySession.AtHome();
        var field = play.Travel("home_to_field").Battle;
        var preparation = play.References.Teleport.PreparingDuration;

        // Halfway through the preparation exactly one bar is running, so the step that follows
        // does interrupt something.
        StartTeleport(play, "home_teleport").Pass(preparation / 2).Picture("travel_preparing");
        Assert.Single(play.All<LootChestProgressBarController>(), bar => bar.IsPlaying);
        play.Hold(Key.W, 0.3).Picture("travel_broken_off");
        Assert.True(play.Shows("ui_map_teleport_broken_off".ToLocalized()));
        // Waits a whole preparation more. A teleport that was merely hidden and not broken off
        // would have gone through by now.
        play.Pass(preparation);
        Assert.True(field.IsPlaying);
        Assert.DoesNotContain(play.All<LootChestProgressBarController>(), bar => bar.IsPlaying);

        play.UntilArrived(it => StartTeleport(it, "home_teleport")).Pass(0.3).Picture("travel_teleported");
        Assert.Equal("home_teleport", play.Battle.PlayerLocationEntrance.Entrance.Id);
        Assert.True(IsShielded(play));
        // Beginning to gather must end the protection within a second. The shield itself is still
        // seen 0.1 seconds later, so the picture outlasts the status effect.
        play.Hold(Key.F, 0.2).StandAt(play.Resource("object_fiber_1")).HoldUntil(Key.E, () => !IsShielded(play), 1).Pass(0.1);
        Assert.Contains(play.All<TeleportInvincibilityFxComponent>(), static shield => shield.Shown > 0);
    }

    [Fact]
    public void ALiftIsUnlockedByStandingOnItAndTeleportsWithinItsLocationNeedNoLoading()
    {
        using var play = PlaySession.InMidGame();
        var foothill = play.Travel("forest_to_foothill").Battle;
        var lift = foothill.LocationController.Teleports.First(pad => pad.Entrance!.Id == "foothill_mine_teleport");
        var start = play.Character.Position;
        Assert.False(play.Player.NavigationMap.IsTeleportationUnlocked(lift.Entrance!));

        play.PutAt(lift.Transform.Position).Pass(1.5).Picture("travel_lift");
        Assert.True(play.Player.NavigationMap.IsTeleportationUnlocked(lift.Entrance!));

        // Goes back to the start first, otherwise the player would already be on the lift and the
        // wait would end at once.
        StartTeleport(play.PutAt(start), lift.Entrance!.Id).Until(() => play.Character.Position.IsInRangeXZ(lift.Transform.Position, 4))
            .Frames(2);
        Assert.Equal(lift.Transform.Position.Y, play.Character.Position.Y, 0.5);
        // The same Battle plays on, which shows that a teleport within a location loads no scene.
        // The camera must have come along too.
        Assert.True(foothill.IsPlaying);
        Assert.True(foothill.CameraSystemController.Transform.Position.IsInRangeXZ(play.Character.Position, 1));
        // Copied before Restart, because the lift belongs to the scene that the restart ends.
        var pad = lift.Transform.Position;
        Assert.True(play.Restart().Character.Position.IsInRange(pad, 4));
    }

    [Fact]
    public void OfTwoSwitchesAtOnceOnlyTheLastSceneIsPlayed()
    {
        using var play = PlaySession.AtHome();
        var arrivals = 0;
        play.Player.NavigationMap.OnPlayerEntranceEntered += _ => arrivals++;

        play.Battle.ChangeLocation(play.References.NavigationMapRoutes["home_to_field"]);
        // Three frames into the first switch a second one is asked for. A single arrival and a
        // single BattleController must come of the two.
        play.Frames(3).Game.GameSceneManager.LoadBattle();
        play.UntilDone(() => !play.Game.GameSceneManager.IsLevelLoading()).UntilPlaying();

        Assert.Equal(1, arrivals);
        Assert.Single(play.All<BattleController>());
        var start = play.Character.Position;
        // Moving more than a metre shows that the scene that is left obeys the keys.
        Assert.False(play.Hold(Key.S, 1).Character.Position.IsInRangeXZ(start, 1));
    }

    [Fact]
    public void ABreakCanBeAskedForWhileAPlaceLoads()
    {
        using var play = PlaySession.AtHome();
        var left = play.Battle;
        left.ChangeLocation(play.References.NavigationMapRoutes["home_to_field"]);
        // Catches the moment when the new controller exists but is not yet set up. The check of
        // Inited below makes sure that the key did come during loading.
        play.UntilDone(() => play.Game.BattleController is { } coming && coming != left).Press(Key.Escape);

        Assert.False(play.Battle.Inited);
        Assert.IsType<SystemMessageDialog>(play.TopWindow);
        play.Press(Key.Escape).UntilPlaying();
    }

    [Fact]
    public void TenJourneysLeaveNothingBehind()
    {
        using var play = PlaySession.InMidGame();
        List<WeakReference> scenes = [];
        GoAndReturn(play, scenes);
        // Counted after the first round trip, so that things made once on a first visit do not
        // look like leftovers.
        var before = Count(play);

        // Runs for 2, 4, 6 and 8. With the round trip before it that makes five, or ten journeys.
        for (var journey = 2; journey < 10; journey += 2)
            GoAndReturn(play, scenes);

        // A growth of up to 3 is let through. A name that was missing before counts as 0, so 3 new
        // ones pass and 4 are reported.
        var grown = Count(play).Where(now => now.Value > before.GetValueOrDefault(now.Key) + 3);
        Assert.Empty(grown.Select(now => $"{now.Key}: {before.GetValueOrDefault(now.Key)} -> {now.Value}"));
        Assert.DoesNotContain(play.Log, line => line.Contains("still alive after dispose", StringComparison.Ordinal));
        GC.Collect();
        Assert.Equal(0, scenes.Count(scene => scene.IsAlive));
    }

    [Fact]
    public void WhoEntersTheArenaGetsItsProgrammeWithoutUsingTheAltar()
    {
        using var play = PlaySession.InMidGame();
        var arena = play.References.CanyonChallengeDescription.Location;
        // The pattern is also false when there is no challenge at all, so both null and a missing
        // programme count as not yet there.
        Assert.False(play.World.Ladders.LadderCanyonChallenge is { GotConfig: true });

        play.Travel(play.References.NavigationMapRoutes.Values.First(route => route.Location.Id == arena).Id).Pass(1);

        Assert.True(play.World.Ladders.LadderCanyonChallenge is { GotConfig: true });
    }

    private static PlaySession StartTeleport(PlaySession play, string routeId)
    {
        play.Player.NavigationMap.SetTeleportationMode(mode: true, action: true);
        play.Player.NavigationMap.StartPlayerTeleportation(play.References.NavigationMapRoutes[routeId]);
        return play;
    }

    private static bool IsShielded(PlaySession play) =>
        play.Character.StatusEffects.Effects.Any(
            effect => effect.TypeDescription == play.References.BuiltinStatusEffectTypes.TeleportInvincibility);

    /// <summary>
    /// Kept out of line so that the references to the scenes it touches end with its stack frame.
    /// Inlined, they could keep a scene alive in the caller when the garbage collector runs.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void GoAndReturn(PlaySession play, List<WeakReference> scenes)
    {
        foreach (var route in (string[])["home_to_field", "field_to_home"])
        {
            // Taken before travelling, so it points to the scene that is about to be left. A weak
            // reference does not itself keep that scene alive.
            scenes.Add(new WeakReference(play.Battle));
            play.Travel(route).Pass(1);
        }
    }

    /// <summary>Listeners, the items of the metronomes, and the objects that outlive scenes.</summary>
    private static Dictionary<string, int> Count(PlaySession play)
    {
        var (counts, engine) = (new ListenerCensus(play).Take(), play.Game.Engine!);
        counts["metronome items"] = engine.FastMetronome.Count + engine.SlowMetronome.Count + engine.VerySlowRuntimeMetronome.Count;
        // The present scene's own root is left out, as it differs from one count to the next.
        // Roots that share a name are added up under one key, inactive objects included.
        foreach (var roots in play.Stage.Objects.Roots.Where(root => root != play.Battle.Owner).GroupBy(root => root.Name))
            counts[$"objects in {roots.Key}"] = roots.Sum(root => root.Down<Transform>(inactive: true).Count);
        return counts;
    }
}
