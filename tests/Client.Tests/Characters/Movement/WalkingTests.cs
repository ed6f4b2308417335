/*
 * Tests how characters move against obstacles: walking round, sliding, coming to rest, giving up,
 * vaulting, jumping a gap and being knocked back. A Yard gives flat ground with its hero, onto
 * which the tests put boxes and posts, and Yard.PlaceOf measures from its middle. Movement is
 * driven either by a destination with callbacks or by a direction, for which Push sets it, lets
 * time pass and stops the hero again. The expected ranges follow from the sizes of the obstacles.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Platform.Mathematics;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Characters;

public class WalkingTests
{
    [Fact]
    public void ACreatureWalksRoundARockAndReportsItsArrival()
    {
        using var yard = new Yard();
        yard.Box(new Vector3(0, 1, 8), new Vector3(4, 2, 4));
        var walker = yard.Spawn(Yard.Lizard, new Vector3(-6, 0, 8));
        var (goal, outcome, nearest) = (new Vector3(6, 0, 8), "", float.MaxValue);

        // Both callbacks append to the same text, so giving up after arriving in the same frame
        // would show as well.
        walker.Model.Movement.SetDestination(Yard.Middle + goal, 1, 0.1f, () => outcome += "arrived", () => outcome += "gave up");
        yard.Play.Until(() =>
        {
            var offset = Vector3.Abs(Yard.PlaceOf(walker) - new Vector3(0, 0, 8));
            // The larger of the two offsets is the distance from the centre of a square. The rock
            // reaches 2, so at (0, 10.5) the value is 2.5, half a unit clear of it. The limits
            // below thus forbid both scraping the rock and a wide detour.
            nearest = Math.Min(nearest, Math.Max(offset.X, offset.Z));
            return outcome != "";
        });

        Assert.Equal("arrived", outcome);
        Assert.True(Yard.PlaceOf(walker).IsInRange(goal, 0.11f));
        Assert.InRange(nearest, 2.15f, 2.9f);
        Assert.Equal(walker.Model.Position, walker.Transform.Position);
    }

    [Fact]
    public void ThePlayerSlidesAlongAllFourSidesOfAWallAndComesAwayAgain()
    {
        using var yard = new Yard();
        yard.Box(new Vector3(0, 1, 0), new Vector3(16, 2, 16));
        foreach (var inwards in (Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ])
        {
            foreach (var side in (int[])[1, -1])
            {
                // Swapping X and Z turns an axis direction by a right angle, and side picks one of
                // the two ways along the wall.
                var along = new Vector3(inwards.Z, 0, inwards.X) * side;
                // The wall's faces lie 8 from the middle, so the hero starts one unit outside.
                yard.Put(yard.Hero, inwards * -9);
                var speed = yard.Hero.Model.GetDesiredSpeed(1);

                // Only a little aslant: a plain slide would keep a third of the speed.
                Push(yard, Vector3.Normalize(inwards * 3 + along), seconds: 1.2);
                // A third of the speed would give less than 0.4 * speed in 1.2 seconds, well below
                // the lower limit; the upper one is full speed all the way.
                Assert.InRange(Vector3.Dot(Yard.PlaceOf(yard.Hero), along), 0.65f * speed, 1.2f * speed);
                Assert.InRange(-Vector3.Dot(Yard.PlaceOf(yard.Hero), inwards), 8.1f, 8.6f);

                Push(yard, -inwards, seconds: 0.5);
                // Half a second at full speed would cover 0.5 * speed, so a hero who sticks to the
                // wall even briefly falls short.
                Assert.True(-Vector3.Dot(Yard.PlaceOf(yard.Hero), inwards) > 8.1f + 0.4f * speed);
            }
        }
    }

    [Theory]
    [InlineData(0.15f)]
    [InlineData(0.3f)]
    [InlineData(-0.4f)]
    public void ThePlayerGetsPastAPostThatTheyWalkInto(float aside)
    {
        using var yard = new Yard();
        yard.Post(Vector3.Zero, radius: 0.3f);
        for (var yaw = 0; yaw < 360; yaw += 30)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(0, yaw, 0));
            // Starts three units before the post and aside from the line through its centre: at
            // yaw 0 and aside 0.15 that is (0.15, 0, -3). Other angles make sure that no axis is
            // favoured.
            yard.Put(yard.Hero, -3 * way + aside * new Vector3(way.Z, 0, -way.X));
            Push(yard, way, seconds: 2);
            Assert.True(Vector3.Dot(Yard.PlaceOf(yard.Hero), way) > 1, $"At {yaw} degrees: {Yard.PlaceOf(yard.Hero)}");
        }
    }

    [Fact]
    public void ThePlayerComesToRestInACorner()
    {
        using var yard = new Yard();
        yard.Put(yard.Hero, new Vector3(18, 0, 17));
        Push(yard, Vector3.Normalize(new Vector3(1, 0, 1)), seconds: 2);
        // The place is checked in every frame, since trembling in the corner could go unseen in a
        // single look at the end.
        for (var i = 0; i < 30; i++)
        {
            yard.Hero.Model.Movement.SetDirection(Vector3.Normalize(new Vector3(1, 0, 1)), 1);
            yard.Play.Frames();
            Assert.True(Yard.PlaceOf(yard.Hero).IsInRange(new Vector3(19.7f, 0, 19.7f), 0.3f), $"at {Yard.PlaceOf(yard.Hero)}");
        }
    }

    [Fact]
    public void AnUnreachableTargetIsGivenUp()
    {
        using var yard = new Yard();
        yard.Box(new Vector3(0, 1, 0), new Vector3(10, 2, 10), walkable: true);
        // The top of the box is walkable at height 2 but no way leads up to it, so the hero can be
        // seen and never reached.
        yard.Put(yard.Hero, new Vector3(0, 2, 0));
        var chaser = yard.Spawn(Yard.Lizard, new Vector3(-12, 0, 0));
        var (owner, health) = (new object(), yard.Hero.Model.Stats.Health.Amount);

        chaser.Command.Attack(yard.Hero, oneHit: false, checkWalls: false, isPlayer: false, owner);
        yard.Play.Pass(1);
        Assert.True(chaser.Command.IsCurrentOwner(owner));
        yard.Play.Until(() => !chaser.Command.IsCurrentOwner(owner), seconds: 15);

        // The sides are 5 from the middle: the chaser must have come up to the box before it gave
        // up.
        Assert.InRange(Yard.PlaceOf(chaser).xz().Length(), 5, 6.5f);
        // Giving up must also release the lock on movement, or the chaser could not walk
        // afterwards.
        Assert.False(chaser.Model.Movement.IsLockAsAction);
        Assert.True(yard.Hero.Model.Stats.Health.Amount >= health);
    }

    [Fact]
    public void WhoIsBuiltOverStepsAsideAndWalksOn()
    {
        using var yard = new Yard();
        // The box covers the hero and spans -2.5 to 3.5 along X, which makes the side at -2.5 the
        // nearest way out. No frame runs before the check, so the hero must be moved as the box is
        // placed.
        yard.Box(new Vector3(0.5f, 1, 0), new Vector3(6, 2, 6));
        Assert.InRange(Yard.PlaceOf(yard.Hero).X, -3.5f, -2.6f);
        Push(yard, -Vector3.UnitX, seconds: 1);
        Assert.True(Yard.PlaceOf(yard.Hero).X < -5);
    }

    [Fact]
    public void WhoRevivesOnAHillStandsOnIt()
    {
        using var play = PlaySession.AtHome();
        var hill = play.Game.PathfindingManager.SnapOnNavMesh(new Vector3(-29, 7, 49));
        var creature = play.PutAt(hill).Spawn(Yard.Lizard, Vector3.UnitX);
        var height = creature.Transform.Position.Y;
        // Guards the premise: on low ground the last check would prove nothing.
        Assert.True(height > 5.5f);

        creature.Model.Hit(new HitParams { Damage = 100_000 });
        creature.Model.Revive();

        Assert.Equal(height, creature.Transform.Position.Y, 0.1f);
    }

    [Fact]
    public void AKnockbackEndsAtAWallAndOnTheGround()
    {
        using var yard = new Yard();
        yard.Box(new Vector3(1.5f, 1, 0), new Vector3(1, 2, 10));
        var (skeleton, push) = (yard.Hero.ActiveSkeleton.Transform, yard.Play.References.Weapons["boss_slam_4"].AttackActionDescription);

        yard.Hero.Model.Knockback(Vector3.UnitX, push);
        yard.Play.Frames(5);
        // The flight is seen in the skeleton's height above its character, which must return to 0
        // by the end.
        Assert.True(skeleton.LocalPosition.Y > 0.4f);
        yard.Play.Pass(0.5);

        // The wall's near face is at 1, so the body stops just short of it.
        Assert.InRange(Yard.PlaceOf(yard.Hero).X, 0.4f, 0.9f);
        Assert.Equal(0, skeleton.LocalPosition.Y, 1e-4f);
    }

    [Fact]
    public void PushingAgainstALowWallVaultsIt()
    {
        using var yard = new Yard();
        // The wall is 0.7 high and 30 long, so within 75 frames the hero gets past it only by
        // going over.
        yard.Box(new Vector3(2, 0.35f, 0), new Vector3(0.3f, 0.7f, 30));
        var before = 0f;
        for (var frame = 0; frame < 75; frame++)
        {
            yard.Hero.Model.Movement.SetDirection(Vector3.UnitX, 1);
            yard.Play.Frames();

            // The body that is seen never jumps ahead or slides back.
            var hips = yard.Hero.ActiveSkeleton.FirstBone("hips").Position.X;
            Assert.InRange(hips - before, -0.1f, 0.6f);
            before = hips;
        }
        Assert.True(before > 5);
        // Vaulting must not leave the cinematic state on, which would keep the player from acting.
        Assert.False(yard.Hero.Model.States.Cinematic.Activated);
    }

    [Fact]
    public void AGapIsJumpedToGroundWithoutAWayOfItsOwn()
    {
        using var yard = new Yard();
        // The ground beyond spans 21.25 to 28.75 with its top at 0, level with the yard, which
        // ends near 20; the gap between is what must be jumped.
        yard.Box(new Vector3(25, -0.5f, 0), new Vector3(7.5f, 1, 20), walkable: true);
        yard.Put(yard.Hero, new Vector3(18, 0, 0));
        Push(yard, Vector3.UnitX, seconds: 1.5);
        Assert.InRange(Yard.PlaceOf(yard.Hero).X, 21, 29);

        Push(yard, -Vector3.UnitX, seconds: 3);
        Assert.True(Yard.PlaceOf(yard.Hero).X < 20);
    }

    [Fact]
    public void WalkingAllocatesNothing()
    {
        using var yard = new Yard();
        yard.Box(new Vector3(3, 1, 0), new Vector3(1, 2, 30));
        var (hero, way) = (yard.Hero, Vector3.Normalize(new Vector3(3, 0, 1)));
        // A first push and step get one-time allocations out of the way before counting begins.
        // The slanting way into the wall makes sliding part of what is measured.
        Push(yard, way, seconds: 1.5);
        Step();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++)
            Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        // Calls the movement directly instead of running a frame, so that allocations elsewhere in
        // the game are not counted.
        void Step()
        {
            hero.Model.Movement.SetDirection(way, 1);
            hero.Movement.OnUpdate(PlaySession.FrameTime);
            hero.Movement.LateUpdate();
        }
    }

    /// <summary>
    /// Holds one direction for the given time. The reset and the frame after it bring the hero to a
    /// stop before a test reads the place.
    /// </summary>
    private static void Push(Yard yard, Vector3 direction, double seconds)
    {
        yard.Hero.Model.Movement.SetDirection(direction, 1);
        yard.Play.Pass(seconds);
        yard.Hero.Model.Movement.Reset();
        yard.Play.Frames();
    }
}
