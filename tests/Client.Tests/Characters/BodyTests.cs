/*
 * Takes whole characters through spawning, dressing, death, falling, pooling and changing shape,
 * and compares the model with the body that is drawn. Each test opens its own session, acts on a
 * body, lets time pass and then measures, because animation, physics and removal need frames to
 * take effect. Positions are checked against ranges, as a falling body doesn't land at an exact
 * spot. Two tests only examine animator graphs, and the last one measures memory.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Platform.Animation;
using Murvel.Platform.Input;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Characters;

public class BodyTests
{
    [Fact]
    public void EveryCreatureCanBeSpawnedHitKilledRevivedAndRemoved()
    {
        using var play = PlaySession.AtHome();
        var player = play.Battle.PlayerCharacter;
        // The creatures spawned below keep their behaviour, so the player must outlive whatever
        // they do.
        play.Character.Immortal.SetImmortalBehavior(true);
        var avatars = play.References.Avatars.Values.Where(avatar => avatar != play.Character.AvatarDescription).ToList();

        // Of more bodies than these, the oldest is buried as soon as it is out of sight.
        foreach (var group in avatars.Chunk(10))
        {
            // Two rows of five, 2.5 apart. The eighth body has i = 7, so x is 2 * 2.5 - 5 = 0 and
            // z is 1 * 2.5 - 6 = -3.5.
            var bodies = group.Select((avatar, i) => play.Spawn(avatar.Id, new Vector3(i % 5 * 2.5f - 5, 0, i / 5 * 2.5f - 6))).ToList();
            play.Pass(0.2).Picture($"creatures-{group[0].Id}");
            foreach (var body in bodies)
            {
                // Must come before the blow and the kill, which are meant to take effect.
                body.Model.Immortal.SetImmortalBehavior(false);
                body.Strike(player, 1);
                body.Model.Stats.Health.Kill();
            }

            play.Pass(1.2);
            bodies.ForEach(body => body.Model.Revive());
            play.Pass(0.1);
            Assert.All(bodies, body => Assert.True(body.ActiveSkeleton.MeshRenderer.Enabled && body.ActiveSkeleton.Animator.IsRunning));
            bodies.ForEach(body => play.Battle.Location.RemoveLocationObject(body.Model));
            // Removal is given two frames before the bodies are expected to be disposed.
            play.Frames(2);
            Assert.All(bodies, body => Assert.True(body.IsDisposed));
        }

        // Looks back over all groups at once: no creature may have been asked for an animation
        // that its graph lacks.
        Assert.DoesNotContain(play.Log, line => line.Contains("has no trigger", StringComparison.Ordinal));
    }

    [Fact]
    public void WhatThePlayerWearsAndWieldsShows()
    {
        using var bare = PlaySession.AtHome();
        var naked = bare.Close().Pass(1).Picture("bare").Battle.PlayerCharacter;
        using var play = PlaySession.InMidGame();
        var dressed = play.Close().Pass(1).Picture("dressed").Battle.PlayerCharacter;

        Assert.Null(naked.Held());
        Assert.Equal("Sword", dressed.Held());
        // What is worn adds to the body's own mesh, so the dressed one has more vertices.
        Assert.True(dressed.ActiveSkeleton.MeshRenderer.Mesh!.Vertices.Length > naked.ActiveSkeleton.MeshRenderer.Mesh!.Vertices.Length);
        Assert.Contains(dressed.ActiveSkeleton.SimpleContainers, worn => worn.ObjectTransform.Owner.Name == "Armband");
        // No two body parts may take the same position.
        Assert.Distinct(dressed.ModelView.Bodyparts.Select(part => part.Position));

        Assert.True(play.Character.EquipItem("mur_weapon_range_bow_2_common"));
        play.Pass(0.5).Picture("bow");
        var bowstring = Assert.Single(dressed.Animation.EquipmentHolder!.EquipmentBone.Owner.Down<LineRenderer>());
        Assert.True(bowstring.Enabled);
        dressed.UpdateVisibilityWeapon(false);
        play.Pass(2).Picture("bow-faded");
        // The string is a line of its own and must be switched off apart from the bow. The bow's
        // mesh still counts as running when faded, which is why Held names it below.
        Assert.False(bowstring.Enabled);

        Assert.Equal("Bow", dressed.Held());
    }

    [Fact]
    public void AChangeOfGenderTakesTheWeaponAlong()
    {
        using var play = PlaySession.AtHome(test => test.Wear(Bodies.Sword));
        var body = play.Battle.PlayerCharacter;
        var male = body.ActiveSkeleton;

        body.ChangeGender(1);
        play.Pass(0.3);

        Assert.False(male.Owner.ActiveSelf);
        Assert.Equal("Sword", body.Held());
        // Announced before the call that logs it. The refused value must leave the female body in
        // place.
        play.ExpectError("failed attempt to change gender");
        body.ChangeGender(2);
        Assert.Equal("Female", body.ActiveSkeleton.Owner.Name);
    }

    [Fact]
    public void AWreckedMachineLeavesItsLootAndIsThrownFromItsPlace()
    {
        using var play = PlaySession.AtHome();
        var machine = play.Close().Dummy("machine");
        var drops = 0;
        machine.Model.OnMakeDrop += _ => drops++;

        machine.Strike(play.Battle.PlayerCharacter, 100_000);
        var body = machine.ActiveSkeleton.DeathTransfrom;
        // Taken before any time passes, so that the throw is measured from where the machine
        // stood.
        var stood = body.Position;
        play.Pass(0.4).Picture("thrown").Pass(1.5).Picture("down");

        Assert.Equal(1, drops);
        Assert.False(machine.CheckEnemyAttack());
        // Far enough to have been thrown, but not flung out of the place.
        Assert.InRange(Vector3.Distance(stood, body.Position), 0.4f, 8);
        Assert.InRange(body.Position.Y - machine.Model.Position.Y, -0.2f, 1);
    }

    [Fact]
    public void ACoatsTailSwingsBehindAndThePackComesOffInAFall()
    {
        using var play = PlaySession.InMidGame();
        play.Give(new Dictionary<string, int> { ["mur_armor_body_3_common"] = 1 });
        Assert.True(play.Character.EquipItem("mur_armor_body_3_common"));
        var body = play.Close().Pass(1).Battle.PlayerCharacter;
        var tail = Assert.Single(body.ActiveSkeleton.Owner.Down<ClothInstanceContainer>());
        var (hips, chest) = (body.ActiveSkeleton.DeathTransfrom, body.ActiveSkeleton.HitTransfrom);
        // How far the hem is behind the hips, positive to the back: with forward along Z and the
        // hem at -0.3 from the hips, the result is 0.3.
        float Behind() => -Vector3.Dot(tail.Hem - hips.Position, body.Transform.Forward);

        var atRest = Behind();
        Assert.InRange(atRest, 0.1f, 0.5f);
        Assert.InRange(hips.Position.Y - tail.Hem.Y, 0.25f, 0.6f);
        var farthest = atRest;
        // Walks in short bursts and keeps the maximum, because the tail swings and may be near its
        // rest at the last sample.
        for (var i = 0; i < 10; i++)
        {
            play.Hold(Key.W, 0.1);
            farthest = Math.Max(farthest, Behind());
        }

        Assert.True(farthest > atRest + 0.05f, $"{farthest} behind, {atRest} at rest");

        var pack = Assert.Single(body.ActiveSkeleton.Owner.Down<AdditionalRigidbodyContainer>()).Transform;
        // The pack sits exactly on the chest while the body is up, leaves it in the fall, and must
        // be back there after rising.
        Assert.Equal(0, Vector3.Distance(pack.Position, chest.Position), 0.01f);
        body.DisableBody(isCinematic: true, blockImpulse: false);
        play.Pass(2.5).Picture("pack-off");
        Assert.True(Vector3.Distance(pack.Position, chest.Position) > 0.1f);
        body.AliveBodyAnimation(autoReleaseCinematicMode: true);
        play.Pass(2.5);
        Assert.Equal(0, Vector3.Distance(pack.Position, chest.Position), 0.01f);
    }

    [Fact]
    public void WhoeverLitTheFireHasMadeTheKill()
    {
        using var play = PlaySession.AtHome();
        var (murvel, killers) = (play.Dummy(), new List<string?>());
        play.World.WorldEventBus.OnKill += (_, _, killer) => killers.Add(killer);

        // The hit itself names no attacker, so the credit can come only from the second argument.
        murvel.Model.HitOverTime(new HitParams { Damage = 100_000 }, play.Character);
        play.Pass(0.2);

        Assert.Equal([play.Character.AvatarId], killers);
    }

    [Fact]
    public void ALimpBodyFallsOntoTheGroundAndGetsUpAgain()
    {
        using var play = PlaySession.AtHome();
        var body = play.Close().Pass(0.5).Battle.PlayerCharacter;
        // Measured from the model's position, so it doesn't depend on the height of the ground:
        // near 0 when lying, 0.6 to 1.1 when standing.
        float HipHeight() => body.ActiveSkeleton.DeathTransfrom.Position.Y - body.Model.Position.Y;

        body.DisableBody(isCinematic: true, blockImpulse: false);
        body.ActiveSkeleton.RagdollController!.AddWeaponImpulse(null, body.Model.Position + body.Transform.Forward, isGhost: false);
        play.Pass(2.5).Picture("limp");
        Assert.InRange(HipHeight(), -0.2f, 0.4f);

        body.AliveBodyAnimation(autoReleaseCinematicMode: true);
        play.Pass(0.3).Picture("rising").Pass(2);
        Assert.InRange(HipHeight(), 0.6f, 1.1f);
        var stood = body.Model.Position;
        // Standing up isn't enough: the player must be able to walk again.
        play.Hold(Key.S, 0.7);
        Assert.True(Vector3.Distance(stood, body.Model.Position) > 1);
    }

    [Fact]
    public void APooledCharacterStandsStillAndComesBackWhole()
    {
        using var play = PlaySession.AtHome();
        // Ids already present are left out, so that every body found by the chosen id is from the
        // pool.
        var own = play.Battle.Characters.Keys.Select(static model => model.AvatarId).ToHashSet();
        var id = play.References.Avatars.Keys.First(avatar => avatar.Contains("machine", StringComparison.Ordinal) && !own.Contains(avatar));
        var here = play.Character.Position;
        var pool = new ReusableCharactersPool(play.Game, play.Battle, here + new Vector3(4, 0, 0));

        pool.Preload(new Dictionary<string, int> { [id] = 42 });
        var pooled = play.Frames().Battle.Characters.Values.Where(body => body.Model.AvatarId == id).ToList();
        // 42 were asked for, but the pool preloads no more than 40 of a kind.
        Assert.Equal(40, pooled.Count);
        // A waiting body isn't ticked, shown or mortal.
        Assert.All(pooled, body => Assert.True(body.CurrentMetronome is null && !body.Owner.ActiveSelf && body.Model.Immortal.IsImmortal));

        var first = play.Battle.Characters[pool.Spawn(id, 3, 1, here + Vector3.UnitX, 0)];
        first.Strike(play.Battle.PlayerCharacter, 100_000);
        play.Pass(1.2);
        pool.Return(first.Model);
        // The body that was killed and returned is the one handed out next, and it must come back
        // alive, ticking and visible.
        Assert.Same(first.Model, pool.Spawn(id, 5, 1, here + Vector3.UnitX, 0));
        play.Frames(2);

        Assert.True(first is { Model.IsDead: false, CurrentMetronome: not null, ActiveSkeleton.MeshRenderer.IsRunning: true });
        pool.Clear();
        // Clear removes the waiting bodies but leaves the one that is spawned.
        Assert.Single(play.Frames().Battle.Characters.Keys, model => model.AvatarId == id);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePlayerWalksAsABearAndReturnsWithTheSword(bool animated)
    {
        using var play = PlaySession.AtHome(test => test.Wear(Bodies.Sword));
        var body = play.Close().Battle.PlayerCharacter;
        var own = body.ActiveSkeleton;
        var shift = new CharacterShapeShift(body, "mur_avatar_murvel_102_bear_1");

        // Both ways must end in the same state; they differ only in how long the change takes,
        // hence the two waits below.
        if (animated)
            shift.AnimatedReplaceAvatarViewByDst();
        else
            shift.DissolveReplaceAvatarViewByDst(0.5f, null);

        play.Pass(animated ? 1.8 : 0.3).Picture($"shifting-{animated}").Pass(1);
        var stood = body.Model.Position;
        play.Hold(Key.S, 0.7).Picture("bear");
        // The player's own skeleton is switched off, not destroyed, since it is needed for the
        // return.
        Assert.True(shift.ViewWasChanged && !own.Owner.ActiveSelf && Vector3.Distance(stood, body.Model.Position) > 1);

        shift.Dispose();
        play.Pass(0.3);
        // Single proves that the bear's skeleton is gone, and Same that the old one was put back
        // and not built anew.
        Assert.Same(own, Assert.Single(body.Owner.Down<CharacterSkeletonContainer>()));
        Assert.Equal("Sword", body.Held());
        // No bone may keep a scale from the change of shape.
        Assert.All(own.Skeleton.Bones, bone => Assert.Equal(Vector3.One, bone.LocalScale));
    }

    [Fact]
    public void EveryAnimationViewHasAGraphThatKnowsItsTrigger()
    {
        using var play = PlaySession.AtHome();
        // A trigger needs to be known to just one of these two graphs.
        string[] kinds = ["biped", "murvels/actions"];
        var graphs = kinds.Select(kind => play.Stage.Assets.Load<AnimatorGraph>(kind)!).ToList();

        // Those without a trigger only put other clips in the place of some.
        Assert.All(
            play.References.AnimationViews.Values.Where(view => view.AnimationTrigger != "StopActionGently"),
            view => Assert.True(view.AnimationTrigger.Length > 0
                ? graphs.Exists(graph => graph.Find(view.AnimationTrigger) is not null)
                : view.AnimationOverrideIds.Count > 0));
    }

    [Fact]
    public void WhoeverFightsReelsAfterAMarkedBlow()
    {
        using var play = PlaySession.AtHome();
        // Read from the folder, so a machine graph added there is tested without a change here.
        var machines = Directory.GetFiles(Path.Combine(TestContent.Folder, "animators", "machines"))
            .Select(static file => "machines/" + Path.GetFileNameWithoutExtension(file));

        // A graph without the node counts as having no clips, and so fails as well.
        Assert.All(
            ["biped", "murvels/actions", .. machines],
            kind => Assert.NotEmpty(play.Stage.Assets.Load<AnimatorGraph>(kind)!.Find("ActionReel")?.Clips ?? []));
    }

    [Fact]
    public void RestingBodiesAllocateNothing()
    {
        // Drawing is off so that its allocations don't blur the result.
        using var play = PlaySession.AtHome(options: new PlayOptions { Draws = false });
        long Allocated()
        {
            play.Pass(3);
            // The smallest of 20 runs of 30 frames is what the session allocates when nothing
            // unusual happens.
            return Enumerable.Range(0, 20).Min(_ => // Now and then something else happens, for some seconds.
            {
                // Counts the current thread only, so work done on other threads isn't measured.
                var before = GC.GetAllocatedBytesForCurrentThread();
                play.Frames(30);
                return GC.GetAllocatedBytesForCurrentThread() - before;
            });
        }

        var alone = Allocated();
        for (var i = 0; i < 10; i++)
            play.Dummy(i % 2 == 0 ? "machine" : "lynx_1", x: i - 5, z: -4).StopAll();

        // Allows 1000 bytes over the session without dummies: for ten bodies and 30 frames, about
        // 3 bytes per body and frame, too little for even one object each.
        Assert.InRange(Allocated(), 0, alone + 1000);
    }
}
