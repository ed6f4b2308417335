using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Model.Tests.Pets;

public sealed class PointOfInterestTests
{
    private readonly TestWorld _test = new(install: world => world.Providers.Pathfinding = new OpenGround());

    /// <summary>
    /// From (-60, 10) the X edge is only 20 away, so X becomes -80 while Z and the height stay. In
    /// the centre the four edges tie and +Z wins.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 80)]
    [InlineData(-60, 10, -80, 10)]
    [InlineData(20, -70, 20, -80)]
    public void TheNearestEdgeOfHome(float x, float z, float edgeX, float edgeZ) =>
        Assert.Equal(new Vector3(edgeX, 1, edgeZ), NearestLocationBorderPointOfInterest.Generate(new Vector3(x, 1, z), _test.Location));

    /// <summary>
    /// An enemy at 3 drives the creature the opposite way, by the safe distance or, when that is 0,
    /// to the edge. At 9 the enemy goes unnoticed and the point stays at the origin.
    /// </summary>
    [Theory]
    [InlineData(3, 5, -5)]
    [InlineData(3, 0, -80)]
    [InlineData(9, 5, 0)]
    public void ACreatureFleesAwayFromAnEnemyThatItNotices(float enemyX, float safeDistance, float expectedX)
    {
        var owner = _test.Spawn("mur_avatar_murvel_37_cat_1");
        var enemy = _test.Spawn("mur_avatar_machine_drone", new Vector3(enemyX, 0, 0));
        Assert.Equal(
            new Vector3(expectedX, 0, 0), EscapePointOfInterest.Generate(
                _test.World, _test.Location, owner, [enemy.AvatarId], safeDistance));
    }

    [Fact]
    public void ARandomEscapeEndsOnTheEdge()
    {
        var owner = _test.Spawn("mur_avatar_murvel_37_cat_1", new Vector3(30, 0, -20));
        for (int i = 0; i < 50; i++)
        {
            var point = RandomEscapePointOfInterest.Generate(_test.Location, owner, _test.World);
            // On a square's border the larger of the two coordinates equals 80, whichever side was
            // drawn.
            Assert.Equal(80, Math.Max(Math.Abs(point.X), Math.Abs(point.Z)), 0.01);
        }
    }

    private sealed class OpenGround : PathfindingProvider
    {
        public override Vector3 PointOnNavMesh(Vector3 from, Vector3 point) => point;
    }
}
