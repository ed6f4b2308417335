/*
 * Checks the ground of a location in a running play session: its heights, chunks, grass, shallows
 * and a bridge. Each test opens its own session at home, two of them travel on from there, and
 * `using` closes it at the end. What the terrain says is compared with what the navigation mesh
 * allows, because the two are asked separately and have to agree on where a character can stand.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

public sealed class GroundTests
{
    [Theory]
    [InlineData(-17, 43, 3.93)]
    [InlineData(-31.11, 51.03, 7)]
    [InlineData(0, 0, 0)]
    public void HomesHillsAreAsHighAsTheirChestsStand(float x, float z, float height)
    {
        using var play = PlaySession.AtHome();
        var place = new Vector3(x, height, z);

        // The terrain has to match within 0.1, the navigation mesh only within 0.4. The place
        // already carries the expected height, so the snap starts from the right level.
        Assert.Equal(height, play.Battle.LocationController.LocationTerrain.SampleTerrain1(place), 0.1f);
        Assert.Equal(height, play.Game.PathfindingManager.SnapOnNavMesh(place).Y, 0.4f);
    }

    [Fact]
    public void APlaceIsFoundInItsOwnChunkThoughThereAreOuterOnes()
    {
        using var play = PlaySession.AtHome();
        var terrain = play.Battle.LocationController.LocationTerrain;

        // Without outer chunks the next check would pass and prove nothing about them.
        Assert.True(terrain.Grid.OuterX > 0);
        // Chunks with a negative ring are left out. The point asked for lies 3 units off the
        // centre on both axes, so the lookup can't succeed merely by hitting a centre exactly.
        Assert.All(terrain.Chunks.Cast<LocationChunk>().Where(chunk => terrain.Grid.RingOf(chunk.X, chunk.Z) >= 0), chunk =>
            Assert.Same(chunk, terrain.GetChunk(terrain.Grid.CenterOf(chunk.X, chunk.Z).xz() + new Vector2(3, -3))));
    }

    [Fact]
    public void GrassBetweenTwoBuildingsComesUpWithTheLastOfThem()
    {
        using var play = PlaySession.AtHome();
        var terrain = play.Battle.LocationController.LocationTerrain;
        var chunk = terrain.GetChunk(Vector2.Zero)!;
        // A flat mesh of the test's own replaces the chunk's grass, so every vertex starts at
        // height 0 and any other height comes from FlexGrass.
        var grass = chunk.GrassMesh = new Mesh(new Vertex[GrassInfo.Corners], [0, 2, 1, 2, 3, 1]);
        var place = chunk.Transform.Position.xz();
        // The same size twice, the second shifted by 1 along x, so the two overlap.
        var (left, right) = (new Area(place - new Vector2(2, 1), new Vector2(3, 2)), new Area(place - Vector2.One, new Vector2(3, 2)));

        terrain.FlexGrass(left, flex: true);
        terrain.FlexGrass(right, flex: true);
        terrain.FlexGrass(left, flex: false);
        // The left area has let go but the right one still holds the grass down, so one release
        // must not raise it.
        Assert.True(grass.Vertices[0].Position.Y < -1);
        terrain.FlexGrass(right, flex: false);
        Assert.Equal(0, grass.Vertices[0].Position.Y);
    }

    [Fact]
    public void ShallowsAreWadedWithSplashesAndDeepWaterIsNot()
    {
        using var play = PlaySession.AtHome().Travel("forest_to_lake");
        var location = play.Battle.LocationController;
        // Whole numbers from -40 to 39 on both axes, times 1.5, give 6400 samples between -60 and
        // 58.5.
        var places = (from x in Enumerable.Range(-40, 80)
                      from z in Enumerable.Range(-40, 80)
                      select location.LocationTerrain.SampleTerrain3(new Vector3(x, 0, z) * 1.5f)).ToList();
        var splashes = play.Battle.PlayerCharacter.CharacterContainer.WaterSplashEmitter!;

        Assert.False(splashes.IsActive);
        var shallows = places.Where(place => place.Y < location.WaterPlane && IsWalkable(place))
            .Select(place => play.Game.PathfindingManager.SnapOnNavMesh(place));
        // The lowest of the walkable places under water is taken, where wading is surest. Standing
        // there turns the splashes on with speed 0, and only walking gives them speed.
        play.PutAt(shallows.MinBy(place => place.Y)).Pass(0.5).Picture("wading");
        Assert.Equal((true, 0), (splashes.IsActive, splashes.CurrentSpeed));
        play.Hold(Key.W, 0.5);
        Assert.InRange(splashes.CurrentSpeed, 0.5f, 1.5f);
        var deep = places.FindAll(place => location.WaterPlane - place.Y > 1);
        Assert.NotEmpty(deep);
        Assert.DoesNotContain(deep, IsWalkable);

        // A place counts as walkable if the navigation mesh has a point within 0.3 of it.
        bool IsWalkable(Vector3 place) => play.Stage.Navigation.Nearest(place, 0.3f) is not null;
    }

    [Fact]
    public void ABridgeIsEnteredAtItsEndsOnly()
    {
        using var play = PlaySession.AtHome().Travel("home_to_field");
        var (bridge, ground) = (play.Find("bridge_planks").Transform, play.Stage.Navigation);

        // A null result means nothing stops the way along the planks from end to end. The loop
        // then casts sideways from 23 points, x from -5.5 to 5.5, and both sides must stop each
        // cast.
        Assert.Null(ground.Cast(At(-6.8f, 0), At(6.8f, 0)));
        for (var x = -5.5f; x < 6; x += 0.5f)
        {
            foreach (var side in (int[])[-1, 1])
                Assert.NotNull(ground.Cast(At(x, 0), At(x, 2.6f * side)));
        }

        // Coordinates are the bridge's own, 0.1 above its origin, so the checks hold however the
        // bridge is turned in the location.
        Vector3 At(float x, float z) => bridge.ToWorld(new Vector3(x, 0.1f, z));
    }
}
