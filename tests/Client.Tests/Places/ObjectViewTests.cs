/*
 * Plays through what the player sees of location objects: resources being gathered, decor being
 * placed, a bird, and a trailmark. Each test opens its own PlaySession, finds a controller or
 * places an object, and often changes the model directly instead of acting out the work with a
 * tool. It then lets play time pass before it looks at renderers, positions, navigation or the
 * log. The lengths of those waits are part of the checks, because several tests look once in the
 * middle of an effect and again after its end.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

public sealed class ObjectViewTests
{
    [Fact]
    public void AFelledTreeFallsLeavesAStumpAndFreesItsGround()
    {
        using var play = PlaySession.AtHome();
        var tree = play.Nearest<LocationResourceController>(one => one.UseTargetId.EndsWith("_tree_1"));
        var place = tree.Transform.Position;
        play.StandAt(tree).Pass(0.5);
        // No walkable point within 0.2 of the trunk means the standing tree blocks its ground.
        // Without this look beforehand, the wait at the end would prove nothing.
        Assert.Null(play.Stage.Navigation.Nearest(place, 0.2f));

        tree.ResourceModel.ApplyGathering(tree.ResourceModel.Amount);
        play.Pass(0.9).Picture("tree_falls").Pass(3).Picture("tree_stump");

        Assert.False(tree.CheckUse());
        Assert.True(tree.Container.ActiveOnGather!.Enabled);
        Assert.DoesNotContain(tree.Container.ResourceRenderers, renderer => renderer.Enabled);
        // The ground is waited for, not checked at once, so navigation may catch up later than the
        // renderers do.
        play.UntilDone(() => play.Stage.Navigation.Nearest(place, 0.2f) is not null);
    }

    [Fact]
    public void AHalfMinedRockIsHalfGoneAlsoAfterARestart()
    {
        using var play = PlaySession.AtHome();
        var rock = play.Nearest<LocationResourceComplexController>();
        var (place, whole) = (rock.Transform.Position, PartsOf(rock));

        play.StandAt(rock).Picture("rock_whole");
        // One unit is left over, so the rock is neither whole nor used up: of an amount of 5, 4
        // would be gathered here.
        rock.ResourceModel.ApplyGathering(rock.ResourceModel.Amount - 1);
        play.Pass(3).Picture("rock_mined");
        var left = PartsOf(rock);
        play.Restart();

        Assert.InRange(left, 1, whole - 1);
        // The rock is looked up anew in the restarted session, by its place on the ground. Single
        // also fails if the rock is missing or stands there twice.
        Assert.Equal(left,
            PartsOf(play.All<LocationResourceComplexController>().Single(one => one.Transform.Position.IsInRangeXZ(place, 0.1f))));

        // A part can be hidden by its own renderer or by an inactive object above it, so both must
        // be on for it to count.
        static int PartsOf(Component rock) => rock.Owner.Down<MeshRenderer>().Count(part => part.Enabled && part.Owner.ActiveInTree);
    }

    [Fact]
    public void AWreckSparksUnderAToolAndCollapses()
    {
        using var play = PlaySession.AtHome();
        var wreck = play.Nearest<LocationResourceController>(static one => one.Container is { FractureRenderer: not null, WeaponHitFxOverrideId.Length: > 0 });
        var heap = wreck.Container.FractureRenderer!;
        play.StandAt(wreck).Pass(0.3).Picture("wreck");
        Assert.False(heap.Enabled);

        wreck.ResourceModel.ApplyGathering(wreck.ResourceModel.Amount);
        play.Pass(0.5).Picture("wreck_collapses");
        Assert.True(heap.Enabled);
        play.Pass(3);
        Assert.False(heap.Enabled);
    }

    [Fact]
    public void ALogThatIsCutLooseDropsAndTheOthersStay()
    {
        using var play = PlaySession.AtHome();
        var timber = play.Nearest<LocationResourceComplexController>(static one => one.UseTargetId.EndsWith("_wood_wall_small"));
        var logs = timber.Owner.Down<RigidBody>(inactive: true);
        // The starting places keep the order of the logs, so the same index means the same log in
        // the checks below.
        var start = logs.ConvertAll(static log => log.Transform.Position);
        play.StandAt(timber).Pass(0.3).Picture("timber");

        timber.ResourceModel.ApplyGathering(1);
        play.Pass(0.35).Picture("timber_drops");
        // The look comes in mid-fall: free fall at earth's gravity covers about 0.6 in 0.35
        // seconds, well within the range.
        Assert.InRange(start[0].Y - logs[0].Transform.Position.Y, 0.2f, 1.5f);
        play.Pass(1).Picture("timber_cut");

        Assert.Equal([false, true, true, true], logs.Select(static log => log.Owner.Get<MeshRenderer>()!.Enabled));
        // Positions are compared exactly, so the three remaining logs must not even be nudged by
        // the one that drops.
        Assert.Equal(start[1..], logs[1..].Select(static log => log.Transform.Position));
        timber.ResourceModel.ApplyGathering(timber.ResourceModel.Amount);
        play.Pass(0.4).Picture("timber_gives_way").Pass(1);
        Assert.DoesNotContain(logs, static log => log.Enabled || log.Owner.Get<MeshRenderer>()!.Enabled);
    }

    [Fact]
    public void APickedHerbGoesUpAndIsWholeWhenItGrowsAnew()
    {
        using var play = PlaySession.AtHome();
        var herb = play.Nearest<LocationResourceController>(static one => one.Container.NoiseDissolveController is not null);
        var (body, model) = (herb.Container.ResourceRenderers[0], herb.ResourceModel);
        play.StandAt(herb).Pass(0.3);

        model.ApplyGathering(model.Amount);
        play.Pass(0.25).Picture("herb_picked");
        // A quarter of a second after picking, the herb must still be visible, with particles
        // about it. Only at 0.85 seconds is its body expected to be gone.
        Assert.True(body.Enabled);
        Assert.Contains(herb.Owner.Down<ParticleRenderer>(), static particles => particles.Count > 0);
        play.Pass(0.6);
        Assert.False(body.Enabled);

        // The settings repeat the model's own description and position and leave the rest at its
        // defaults, which is what makes the same herb whole again.
        model.ReapplyOverridesFromSettings(new ResourceObjectSettings { Description = model.Description, Position = model.Position });
        play.Pass(0.2).Picture("herb_anew");
        Assert.True(body.Enabled && herb.CheckUse());
    }

    [Fact]
    public void SnowdriftsLieAsTheWindHasHeapedThem()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var place = play.Character.Position + new Vector3(3, 1, 0);
        // Yaws from 0 to 315 in steps of 45 are asked for, yet the results must lie between 20 and
        // 50, so the drifts don't keep the requested turn. ToList matters: without it, each later
        // pass over the sequence would create eight more drifts.
        var yaws = Enumerable.Range(0, 8).Select(n => play.Battle.LocationController.CreateLocationDecorObject(
            "cover_snowdrift", place + new Vector3(0, 0, 2.3f * n), Angles.FromEuler(0, 45 * n, 0))!.Transform.LocalEuler.Y).ToList();

        Assert.All(yaws, static yaw => Assert.InRange(yaw, 20, 50));
        Assert.True(yaws.Distinct().Count() > 1);
    }

    [Fact]
    public void AMissingTemplateIsToldOnceAndTheRestIsBuilt()
    {
        using var play = PlaySession.AtHome(options: new PlayOptions
        {
            Design = """{ "location_decor_object_views": { "trailmark": { "prefab": "decor/terrain_hill" } } }""",
        });
        play.ExpectError("LocationDecorController");

        // Both tries must return null, but the log may hold just one line about it, so the second
        // failure has to stay silent.
        for (var i = 0; i < 2; i++)
            Assert.Null(play.Battle.LocationController.CreateLocationDecorObject("trailmark", Vector3.Zero, Quaternion.Identity));

        Assert.Single(play.Log, line => line.Contains("'trailmark' is left without a view"));
    }

    [Fact]
    public void ABirdFliesOffAndComesBack()
    {
        using var play = PlaySession.AtHome();
        var bird = play.All<CritterController>().MaxBy(one => one.Transform.Position.X)!;
        var perch = bird.Transform.Position;

        play.PutAt(perch + new Vector3(-6, 0, 0)).Pass(1).Picture("bird");
        // The bird's position is read again here, since it may have moved from its perch during
        // the second that passed.
        play.PutAt(bird.Transform.Position).Until(() => bird.State == CritterAnimState.Run, seconds: 2).Pass(0.5).Picture("bird_flies");
        Assert.True(bird.Transform.Position.Y > perch.Y + 0.2f);

        play.PutAt(perch + new Vector3(-8, 0, 0)).Until(() => bird.State == CritterAnimState.Idle, seconds: 60);
        // It needn't land on the very same spot: anywhere within 4 of the perch on the ground
        // plane will do.
        Assert.True(bird.Transform.Position.IsInRangeXZ(perch, 4));
    }

    [Theory]
    [InlineData("trailmark")]
    [InlineData("paw_trail")]
    public void AUsedTrailmarkLaysFootprintsToItsTarget(string decor)
    {
        using var play = PlaySession.AtHome();
        var (start, trailmarks) = (play.Character.Position, play.Battle.TrailmarksController);
        // The target lies about 7.3 away from the start. The word "quest" is the key by which
        // WipeTrailmarks removes the trail further down.
        var model = new TrailmarkModel(decor, start, start + new Vector3(-2, 0, -7), "quest", instantBlink: false);
        trailmarks.SpawnTrailmark(model);
        var view = trailmarks.GetByModel(model)!;

        play.Battle.PlayerController.UseBehaviors.TryStartInteraction(view);
        play.Pass(3).Picture(decor);

        Assert.True(model.IsUsed);
        Assert.Contains(view.Owner.Down<SpriteRenderer>(), print => print.Transform.Position.IsInRangeXZ(model.TargetPos, 1));
        trailmarks.WipeTrailmarks("quest");
        play.Frames(2);
        Assert.False(view.Alive());
    }
}
