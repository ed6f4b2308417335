/*
 * Builds small worlds, bakes them into walkable ground and checks paths, casts and walking agents
 * on it. Box and Ramp describe geometry for _sources, which has no effect until RebuildNow is
 * given the list. After that the tests ask the navigation directly or let an agent move step by
 * step. Expected lengths are worked out from the geometry, with about 0.4 m kept between a wall
 * and the middle of a body.
 */
using System.Numerics;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Navigation;

public class NavigationTests
{
    private readonly Stage _stage = new();
    private readonly List<NavMeshSource> _sources = [];
    /// <summary>
    /// Used again by each query: FindPath fills it anew, and an invalid result leaves it without
    /// corners.
    /// </summary>
    private readonly NavMeshPath _path = new();

    [Fact]
    public void APathGoesAroundAWallAsTightlyAsTheBodyAllows()
    {
        Box(new Vector3(0, -0.5f, 0), new Vector3(40, 1, 40));
        Box(new Vector3(0, 1, 3), new Vector3(1, 2, 18), NavMeshAreas.NotWalkable);
        _stage.Navigation.RebuildNow(_sources);

        Assert.Equal(NavMeshPathStatus.Complete, _stage.Navigation.FindPath(new Vector3(-5, 0, 0), new Vector3(5, 0, 0), _path));
        // The wall's near end is at z = -6 and its sides at x = ±0.5. With 0.4 m for the body the
        // way goes from x = -5 to (-0.9, -6.4), 1.8 m past the end and back again: 2 * 7.6 + 1.8 =
        // 17.
        var around = 2 * new Vector2(4.1f, 6.4f).Length() + 1.8f;
        Assert.InRange(_path.Length, around - 0.3f, around + 0.6f);
        Assert.All(_path.Corners, corner => Assert.Equal(0, corner.Y, 0.01f));
    }

    [Fact]
    public void AWayOverAHillLiesOnTheGround()
    {
        Box(new Vector3(0, -0.5f, 0), new Vector3(40, 1, 40));
        // Eight boxes inside one another make stairs, 0.3 m up for each metre inwards. The last is
        // 2.4 m high and reaches from x = -2 to 2.
        for (var step = 1; step <= 8; step++)
            Box(new Vector3(0, 0.15f * step, 0), new Vector3(20 - 2 * step, 0.3f * step, 40));
        _stage.Navigation.RebuildNow(_sources);
        _stage.Navigation.FindPath(new Vector3(-15, 0, 0), new Vector3(15, 0, 0), _path);
        var way = new List<Vector3>();
        // Only the two ends of the path are given, so the heights between them have to come from
        // the ground.
        _stage.Navigation.FollowGround([_path.Corners[^1], _path.Corners[0]], 40, way);

        Assert.Equal(2.4f, way.Max(static point => point.Y), 0.05f);
        // At x = 5 the stairs are 0.3 * 5 = 1.5 high. The tolerance is a little more than one
        // step.
        Assert.All(way, static point => Assert.Equal(0.3f * Math.Clamp(10 - MathF.Abs(point.X), 0, 8), point.Y, 0.4f));
    }

    [Fact]
    public void GroundThatCantBeReachedGivesTheWayToItsNearestPoint()
    {
        Box(new Vector3(0, -0.5f, 0), new Vector3(20, 1, 20));
        // Leaves a gap from x = 10 to 15 between the two grounds. The path therefore ends near the
        // edge at 10, less the room for a body.
        Box(new Vector3(20, -0.5f, 0), new Vector3(10, 1, 20));
        _stage.Navigation.RebuildNow(_sources);
        Assert.Equal(NavMeshPathStatus.Partial, _stage.Navigation.FindPath(new Vector3(-5, 0, 2), new Vector3(20, 0, 2), _path));
        Assert.Equal(9.5f, _path.Corners[^1].X, 0.3f);
        // Here no ground is near the destination, so there isn't even a partial way, and the
        // corners of the last path must be gone.
        Assert.Equal(NavMeshPathStatus.Invalid, _stage.Navigation.FindPath(new Vector3(-5, 0, 2), new Vector3(60, 0, 2), _path));
        Assert.Empty(_path.Corners);
    }

    [Fact]
    public void OneWalksOverABridgeAndBelowIt()
    {
        Box(new Vector3(0, -0.5f, 0), new Vector3(40, 1, 40));
        // The top is at y = 3 and the underside at 2.6, which leaves room to walk below. The ramps
        // reach 0.1 m into the bridge at x = ±5, so the surfaces join.
        Box(new Vector3(0, 2.8f, 0), new Vector3(10, 0.4f, 3));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            _sources.Add(Ramp(new Vector3(side * 9, 0, 0), new Vector3(side * 4.9f, 3, 0), 3));
        _stage.Navigation.RebuildNow(_sources);

        Assert.Equal(NavMeshPathStatus.Complete, _stage.Navigation.FindPath(new Vector3(-15, 0, 0), new Vector3(0, 3, 0), _path));
        // 6 m on the ground, 5.1 m up the ramp and 4.9 m on the bridge make 16.
        Assert.InRange(_path.Length, 15, 16.5f);
        Assert.Equal(3, _path.Corners[^1].Y, 0.05f);
        Assert.Equal(NavMeshPathStatus.Complete, _stage.Navigation.FindPath(new Vector3(0, 0, -6), new Vector3(0, 0, 6), _path));
        Assert.Equal(12, _path.Length, 0.1f);
    }

    [Theory]
    [InlineData(1, 0, 1)]
    [InlineData(0.8f, 0.6f, 0.85f)]
    [InlineData(0, 1, 1.9f)]
    public void SomebodyWhoWalksIntoAWallSlidesAlongIt(float x, float z, float leastWay)
    {
        Box(new Vector3(0, -0.5f, 0), new Vector3(40, 1, 40));
        _sources.Add(new NavMeshSource(NavMeshShape.Box, NavMeshAreas.NotWalkable,
            Murvel.Platform.Mathematics.Matrix.Place(new Vector3(4, 1, 0), Murvel.Platform.Mathematics.Angles.FromEuler(0, 30, 0), Vector3.One), new Vector3(1, 2, 30)));
        _stage.Navigation.RebuildNow(_sources);
        var agent = Agent(Vector3.Zero);
        // Six metres of steps bring the agent to the wall and let it settle there. Only the 20
        // steps after that are measured.
        for (var i = 0; i < 60; i++)
            agent.Move(new Vector3(x, 0, z) * 0.1f);
        var before = agent.Transform.Position;
        for (var i = 0; i < 20; i++)
            agent.Move(new Vector3(x, 0, z) * 0.1f);
        var way = Vector3.Distance(before, agent.Transform.Position);
        Assert.True(agent.IsOnNavMesh);
        // Along the wall only the part of the speed counts that points along it.
        var along = new Vector3(0.5f, 0, 0.866f);
        // Twenty steps of 0.1 are 2 m, of which the part along the wall counts. For the direction
        // (1, 0) that is 0.5 * 2 = 1 m, and three quarters of it are demanded. The upper bound is
        // the full 2 m and a little for rounding.
        Assert.InRange(way, 0.75f * MathF.Min(MathF.Abs(Vector3.Dot(along, new Vector3(x, 0, z))) * 2, leastWay), 2.01f);
        // The distance from the wall's middle plane, negative on the side where the agent began.
        // The wall is 0.5 m thick to that side, so the agent neither passes nor touches it.
        Assert.True(Vector3.Dot(agent.Transform.Position - new Vector3(4, 0, 0), new Vector3(0.866f, 0, -0.5f)) < -0.6f);
    }

    [Fact]
    public void AStraightWalkIsStoppedAtAWallAndToldItsDirection()
    {
        Box(new Vector3(0, -0.5f, 0), new Vector3(40, 1, 40));
        Box(new Vector3(5, 1, 0), new Vector3(1, 2, 10), NavMeshAreas.NotWalkable);
        _stage.Navigation.RebuildNow(_sources);
        var hit = _stage.Navigation.Cast(Vector3.Zero, new Vector3(10, 0, 2))!.Value;
        // The wall's face is at x = 4.5, and the middle of the body stops 0.4 m before it.
        Assert.Equal(4.1f, hit.Position.X, 0.26f);
        Assert.True(Vector3.Dot(hit.Normal, -Vector3.UnitX) > 0.95f);
        Assert.Null(_stage.Navigation.Cast(Vector3.Zero, new Vector3(0, 0, 10)));
    }

    [Fact]
    public void ADrivenAgentReachesItsDestinationUpAHillAndAroundAnObstacleThatCameLater()
    {
        var heights = new float[61 * 61];
        // The height depends only on the column, so the ground is a wave along x and the same for
        // all z.
        for (var i = 0; i < heights.Length; i++)
            heights[i] = 2 * MathF.Sin(i % 61 * 0.15f);
        var hill = new SceneObject(_stage, "hill").Add<HeightFieldCollider>(ground => ground.Field = new HeightField(heights, 61));
        _stage.Navigation.RebuildNow([NavMeshSource.From(hill)]);
        var rock = new SceneObject(_stage, "rock");
        rock.Transform.Position = new Vector3(30, -2, 30);
        rock.Add<NavMeshObstacle>(obstacle => (obstacle.Radius, obstacle.Height) = (3, 8));
        // The rock came after the ground was built, and nothing calls RebuildNow again: the frames
        // have to work it in.
        for (var i = 0; i < 30; i++)
            _stage.Frame(0.05);

        var agent = Agent(new Vector3(5, 0, 30));
        Assert.True(agent.SetDestination(new Vector3(55, 0, 30)));
        var nearest = float.MaxValue;
        // At most 800 steps of 0.1 m, so an agent that never arrives fails the test and doesn't
        // hang it.
        for (var i = 0; i < 800 && agent.HasPath; i++)
        {
            var way = agent.SteeringTarget - agent.Transform.Position;
            // The last step to a corner is shortened, so that the agent doesn't walk past it. The
            // target is read again in each round, as it changes from corner to corner.
            agent.Move(Vector3.Normalize(way) * MathF.Min(0.1f, way.Length()));
            var position = agent.Transform.Position;
            Assert.Equal(2 * MathF.Sin(position.X * 0.15f), position.Y, 0.1f);
            nearest = MathF.Min(nearest, Vector2.Distance(new Vector2(position.X, position.Z), new Vector2(30)));
        }
        Assert.False(agent.HasPath);
        Assert.Equal(55, agent.Transform.Position.X, 0.05f);
        // The rock's radius of 3 and the body's room give about 3.4: the agent keeps clear but
        // makes no wide detour.
        Assert.InRange(nearest, 3.05f, 3.8f);

        rock.SetActive(false);
        for (var i = 0; i < 30; i++)
            _stage.Frame(0.05);
        _stage.Navigation.FindPath(new Vector3(5, 1.4f, 30), new Vector3(55, 1.8f, 30), _path);
        // With the rock gone the way is straight again and has just its start and its end.
        Assert.Equal(2, _path.Corners.Count);
    }

    [Theory]
    [InlineData(0, 17, -16, 3, -6, 9, 19, 25.7f)]
    [InlineData(-10, 3, 12, 8, 3, 11, 22, 26.1f)]
    public void APathGoesAroundTheNearerEndOfAWall(float fromX, float fromZ, float toX, float toZ, float wallX, float wallZ, float width, float shortest)
    {
        Box(new Vector3(0, -0.5f, 0), new Vector3(40, 1, 40));
        // In the first case the wall reaches from z = -0.5 to 18.5. Around the upper end the way
        // is about 5 + 2.8 + 18.1 = 25.9 m, around the lower one nearly 31.
        Box(new Vector3(wallX, 1, wallZ), new Vector3(2, 2, width), NavMeshAreas.NotWalkable);
        _stage.Navigation.RebuildNow(_sources);

        Assert.Equal(NavMeshPathStatus.Complete, _stage.Navigation.FindPath(new Vector3(fromX, 0, fromZ), new Vector3(toX, 0, toZ), _path));
        Assert.Equal(shortest, _path.Length, 0.5f);
    }

    [Fact]
    public void PathsThroughManyObstaclesAreFreeAndHardlyLongerThanNeedBe()
    {
        // The fixed seed gives the same obstacles and places in each run. Somewhere draws from it
        // too, so another draw in between changes all that follow.
        var random = new Random(5);
        Box(new Vector3(0, -0.5f, 0), new Vector3(100, 1, 100));
        for (var i = 0; i < 250; i++)
            Box(new Vector3(random.NextSingle() * 96 - 48, 1, random.NextSingle() * 96 - 48), new Vector3(1 + random.NextSingle() * 3, 2, 1 + random.NextSingle() * 3), NavMeshAreas.NotWalkable);
        _stage.Navigation.RebuildNow(_sources);
        var (found, straight, walked) = (0, 0f, 0f);
        for (var i = 0; i < 30; i++)
        {
            var (from, to) = (Somewhere(), Somewhere());
            // Places may be walled in by the boxes, so a pair without a complete path is passed
            // over. The count below keeps this from hiding a general failure.
            if (_stage.Navigation.FindPath(from, to, _path) != NavMeshPathStatus.Complete)
                continue;
            found++;
            straight += Vector3.Distance(from, to);
            walked += _path.Length;
            for (var corner = 1; corner < _path.Corners.Count; corner++)
                AssertFree(_path.Corners[corner - 1], _path.Corners[corner]);
        }
        Assert.True(found > 25);
        Assert.InRange(walked / straight, 1, 1.12f);

        Vector3 Somewhere() =>
            _stage.Navigation.Nearest(new Vector3(random.NextSingle() * 90 - 45, 0, random.NextSingle() * 90 - 45), 10)!.Value;
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(-1, 0)]
    [InlineData(0, 1)]
    [InlineData(0, -1)]
    public void WhoStandsAtAWallIsOnlyBlockedTowardsIt(float x, float z)
    {
        Box(new Vector3(0, -0.5f, 0), new Vector3(40, 1, 40));
        Box(new Vector3(0, 1, 0), new Vector3(6, 2, 6), NavMeshAreas.NotWalkable);
        _stage.Navigation.RebuildNow(_sources);
        var (towards, along) = (new Vector3(x, 0, z), new Vector3(z, 0, x));
        var agent = Agent(towards * -6);
        // Starts 6 m from the middle and would get to 1 m, but the wall's face at 3 stops it. It
        // now stands as close as a body can.
        agent.Move(towards * 5);
        var at = agent.Transform.Position;

        // A small step back, a long one, and both ways along the wall: none of them may count as
        // blocked, though the agent touches the limit.
        foreach (var free in (Vector3[])[towards * -0.05f, towards * -3, along, -along])
        {
            Assert.Null(_stage.Navigation.Cast(at, at + free));
            Assert.Null(agent.Cast(at + free));
        }
        Assert.Equal(-1, Vector3.Dot(towards, _stage.Navigation.Cast(at, at + towards)!.Value.Normal), 0.01f);
        Assert.Equal(-1, Vector3.Dot(towards, agent.Cast(at + towards)!.Value.Normal), 0.01f);
    }

    [Fact]
    public void AgentsLeaveAndGoAroundWhatIsBuiltMeanwhile()
    {
        Box(new Vector3(0, -0.5f, 0), new Vector3(60, 1, 60));
        _stage.Navigation.RebuildNow(_sources);
        var (buried, passer) = (Agent(new Vector3(0.5f, 0, 0)), Agent(new Vector3(-15, 0, 0)));
        var displaced = 0;
        buried.Displaced += () => displaced++;
        passer.SetDestination(new Vector3(15, 0, 0));

        // Covers x and z from -7 to 7, with the first agent inside and the second one's straight
        // way through it.
        Box(new Vector3(0, 1, 0), new Vector3(14, 2, 14), NavMeshAreas.NotWalkable);
        _stage.Navigation.RebuildNow(_sources);

        Assert.True(buried.IsOnNavMesh);
        Assert.Equal(1, displaced);
        // The agent stood at x = 0.5, so the nearest way out is the side at 7.
        Assert.InRange(buried.Transform.Position.X, 7, 8);
        // The straight way is 30 m. Around a corner of the box it is about 2 * 10.6 + 14.8 = 36,
        // so this shows that the path was found anew.
        Assert.True(passer.Path.Length > 34);
    }

    [Theory]
    [InlineData(-3, 1, 3, 1, true)]
    [InlineData(-3, 2.5f, 3, 2.5f, false)] // Above it.
    [InlineData(-3, 1, -1.5f, 1, false)] // Before it, with room for a body.
    [InlineData(-2, 1, 0, 1, true)]
    public void WhatWalkersGoAroundObstructsAWayThroughIt(float fromX, float fromY, float toX, float toY, bool isObstructed)
    {
        // The ways run at z = 0, where the wall reaches from x = -0.5 to 0.5 and up to y = 2.
        Box(new Vector3(0, -0.5f, 0), new Vector3(40, 1, 40));
        Box(new Vector3(0, 1, 3), new Vector3(1, 2, 18), NavMeshAreas.NotWalkable);
        _stage.Navigation.RebuildNow(_sources);

        Assert.Equal(isObstructed, _stage.Navigation.IsObstructed(new Vector3(fromX, fromY, 0), new Vector3(toX, toY, 0)));
    }

    [Fact]
    public void AWalkerGoesAroundSomebodyWhoAvoidsNobody()
    {
        Box(new Vector3(0, -0.5f, 0), new Vector3(40, 1, 40));
        _stage.Navigation.RebuildNow(_sources);
        Agent(Vector3.Zero);
        var walker = Agent(new Vector3(-3, 0, 0));
        walker.AvoidsOthers = true;
        // 70 steps are 7 m of the 9 to the destination, so the direction never becomes zero. A
        // straight walk would end at x = 4, and the detour may cost up to 2 m of that.
        for (var step = 0; step < 70; step++)
        {
            walker.Move(Vector3.Normalize(new Vector3(6, 0, 0) - walker.Transform.Position) * 0.1f);
            Assert.True(walker.Transform.Position.Length() > 0.65f);
        }
        Assert.True(walker.Transform.Position.X > 2);
    }

    /// <summary>No box is nearer to the way than a body is wide.</summary>
    private void AssertFree(Vector3 from, Vector3 to)
    {
        // Looks at points at most 0.3 m apart. The added one keeps the division below from being
        // by zero when both ends are the same.
        var steps = (int)(Vector3.Distance(from, to) / 0.3f) + 1;
        for (var i = 0; i <= steps; i++)
        {
            var at = Vector3.Lerp(from, to, (float)i / steps);
            // The first source is the floor, which has to be added before the obstacles for this
            // to hold.
            foreach (var box in _sources.Skip(1))
            {
                // The distance to the box on the ground plane, zero inside it. It uses only the
                // box's place and size, so it holds for boxes that aren't turned.
                var outside = Vector3.Max(Vector3.Abs(at - box.Place.Translation) - box.Size / 2, Vector3.Zero) with { Y = 0 };
                Assert.True(outside.Length() > 0.2f, $"{at} is {outside.Length()} m from the box at {box.Place.Translation}");
            }
        }
    }

    private NavMeshAgent Agent(Vector3 at)
    {
        var walker = new SceneObject(_stage, "walker");
        // The place is set before the agent is added, so that the agent begins there.
        walker.Transform.Position = at;
        return walker.Add<NavMeshAgent>();
    }

    private void Box(Vector3 center, Vector3 size, int area = NavMeshAreas.Walkable) =>
        _sources.Add(new NavMeshSource(NavMeshShape.Box, area, Murvel.Platform.Mathematics.Matrix.Move(center), size));

    private static NavMeshSource Ramp(Vector3 low, Vector3 high, float width)
    {
        var side = new Vector3(0, 0, width / 2);
        Murvel.Platform.Meshes.Vertex[] corners = [.. new[] { low - side, low + side, high - side, high + side }.Select(at => new Murvel.Platform.Meshes.Vertex(at, default, default, 0))];
        // The order of the corners depends on which way the ramp rises, so that its face looks up
        // in both cases. It is made for ramps along x, with their width along z.
        int[] indices = low.X < high.X ? [0, 1, 2, 2, 1, 3] : [0, 2, 1, 2, 3, 1];
        return NavMeshSource.FromMesh(new Murvel.Platform.Meshes.Mesh(corners, indices), Murvel.Platform.Mathematics.Matrix.Identity);
    }
}
