/*
 * Checks scenery that reacts to time or to where the player is: waving cloth, a tower and hut that
 * change with the view, a bunker door, and the ground itself. Each test starts a session at home,
 * in some cases with changed design data, and compares what it finds before and after a move, a
 * wait or a journey. The last one reads the log after going out and back.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Places;

/// <summary>Scenery that moves, or gives way to the view.</summary>
public sealed class SceneryTests
{
    [Fact]
    public void FlagsWaveAndATowerOpensOnlyForWhoIsBelowIt()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot().AtHour(12);
        var start = play.Character.Position;
        Put("prop_banner", -4, 1);
        Put("prop_survey_mast", 2, -5);
        Put("exit_arch", -3, 6);
        var tower = Put("prop_lighthouse", -3.2f, -3.2f).Owner.Down<LocationXrayObject>()[0];

        var cloths = play.Pass(0.5).Picture("scenery").All<Cloth>().FindAll(static cloth => cloth.IsVisible);
        // Two points are remembered for each cloth. The root must stay exactly where it is while
        // the tip moves, so a flag that drifts as a whole would fail.
        var before = cloths.ConvertAll(static cloth => (Root: cloth.PointAt(0, 0), Tip: cloth.PointAt(0.5f, 1)));
        play.Pass(0.3);
        Assert.True(cloths.Count >= 9);
        Assert.All(cloths.Zip(before), pair =>
            Assert.True(pair.First.PointAt(0, 0) == pair.Second.Root && pair.First.PointAt(0.5f, 1) != pair.Second.Tip));

        Assert.True(tower.XrayActive);
        // Lowering the tower by 2 changes its height relative to the player without moving the
        // player, and that alone must close it.
        tower.Transform.Position -= 2 * Vector3.UnitY;
        play.Frames(2);
        Assert.False(tower.XrayActive);

        var door = play.All<BunkerDoorController>().Single();
        Assert.True(door.IsShut);
        play.PutAt(door.Transform.Position - 3 * door.Transform.Forward).Pass(0.5);
        Assert.False(door.IsShut);

        LocationDecorController Put(string id, float x, float z) =>
            play.Battle.LocationController.CreateLocationDecorObject(id, start + new Vector3(x, 0, z), Quaternion.Identity)!;
    }

    [Fact]
    public void TheHutsClockTellsTheHourAndRestsOutOfSight()
    {
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(20)).Travel("home_to_field");
        var hut = play.All<FurnitureCullingObject>().Single();
        var (clock, entrance) = (hut.Owner.Find("Clock")!, play.Character.Position);

        play.PutAt(hut.Transform.Position).AtHour(15).Pass(2).Picture("hut-clock");
        Assert.True(clock.ActiveSelf);
        // At 15 o'clock the hour hand has turned a quarter of the dial. A dot product near 1 means
        // that its up direction lies along the dial's negative right axis.
        Assert.Equal(1, Vector3.Dot(clock.Find("Hour")!.Transform.Up, -clock.Transform.Right), 0.05f);
        play.PutAt(play.All<LocationXrayObject>()[0].Transform.Position + new Vector3(-4, -4, -4)).Pass(2).Picture("windmill");
        play.PutAt(entrance).Pass(2).Picture("field-entrance");
        Assert.False(clock.ActiveSelf);
    }

    /// <summary>
    /// Each row pastes one setting into the design of the home location and samples the same point.
    /// The first expects a height of 3 to 6.7, the second nearly 7 with the shader stack added, and
    /// the native ground about 0.
    /// </summary>
    [Theory]
    [InlineData("\"terrain_height_map_blur_size\": 0.04", 3, 6.7)]
    [InlineData("\"terrain_height_map_blur_size\": 0.04, \"terrain_height_map_shader_stack\": 1", 6.9, 7.1)]
    [InlineData("\"native_terrain\": true", -0.01, 0.01)]
    public void HillsAreBlurredExceptInMinesAndANativeGroundIsLevel(string setting, float least, float most)
    {
        var design = $$"""{ "locations": { "home__v4": { {{setting}} } } }""";
        using var play = PlaySession.AtHome(options: new PlayOptions { Design = design });
        var (top, start) = (new Vector3(-31.11f, 7, 51.03f), play.Character.Position);

        Assert.InRange(play.Battle.LocationController.LocationTerrain.SampleTerrain1(top), least, most);
        // Whatever the ground, the player must still be able to walk more than 1 in a second.
        Assert.True(Vector3.Distance(start, play.Hold(Key.S, 1).Character.Position) > 1);
    }

    [Fact]
    public void ViewsFromTheSharedCacheAreAllGivenBack()
    {
        const string design = """{ "player": { "experiments": { "cross_battle_resource_cache": [""] } } }""";
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(20), new PlayOptions { Design = design });
        Assert.True(play.Player.Experiments.CrossBattleResourceCache);

        // The trip goes out and back so that both locations are left once before the log is
        // searched.
        play.Travel("home_to_field").Pass(2).Travel("field_to_home");

        Assert.DoesNotContain(play.Log, static line => line.Contains("still alive", StringComparison.Ordinal));
    }
}
