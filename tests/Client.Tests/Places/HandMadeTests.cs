/*
 * Tries features of a location through designs, fixture prefabs and terrain maps that the tests
 * make themselves. Tests that need changed game data pass a piece of JSON to With, which starts a
 * session at home with fixture templates switched on; the others use an ordinary session. From
 * there they act on the location or the terrain directly and read the result from the player's
 * splash emitter, visibility or surroundings.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Places;

/// <summary>What a location can have that none of the game's own uses.</summary>
public sealed class HandMadeTests
{
    [Fact]
    public void TerrainDecorBringsItsOwnWater()
    {
        using var play = With("""{ "location_decor_object_views": { "trailmark": { "prefab": "fixture_pond" } } }""");
        var (place, splashes) = (play.Character.Position, play.Battle.PlayerCharacter.CharacterContainer.WaterSplashEmitter!);

        // The pond is put where the player stands, so the splash emitter has to find itself in
        // water without a step being taken.
        var pond = play.Battle.LocationController.CreateLocationDecorObject("trailmark", place, Quaternion.Identity)!;
        var sign = pond.Owner.Find("Sign")!.Get<MeshRenderer>()!;
        play.Frames(4);

        Assert.NotNull(pond.Owner.Find("Water")!.Get<MeshRenderer>()!.Material);
        Assert.True(splashes.InsideWaterSurface);
        Assert.False(sign.Enabled);
        // Nine units away the emitter is out of the water, and the sign, which was off while the
        // player stood in the pond, is on again.
        play.PutAt(place + 9 * Vector3.UnitZ).Pass(0.6);
        Assert.False(splashes.InsideWaterSurface);
        Assert.True(sign.Enabled);
    }

    [Fact]
    public void TheCanyonsSpringIsItsOnlyWater()
    {
        using var play = PlaySession.InMidGame();
        var splashes = play.Travel("foothill_to_canyon").Battle.PlayerCharacter.CharacterContainer.WaterSplashEmitter!;
        Assert.False(splashes.IsActive);

        // Single also checks that the canyon has exactly one water surface, since it throws on
        // none or several.
        var spring = play.All<LocationWaterSurfaceController>().Single().Transform.Position;
        play.PutAt(spring).Pass(1).Picture("hot_spring");
        Assert.True(splashes.IsActive);
        play.PutAt(spring + 6 * Vector3.UnitX).Pass(1);
        Assert.False(splashes.IsActive);
    }

    [Fact]
    public void APersonIsCarriedAwayAndCanBePickedUpWhereTheyWerePutDown()
    {
        // The view of an existing dragbox, survey_safe, is swapped for a wounded person, so the
        // ordinary creation and carrying of dragboxes can be used unchanged.
        using var play = With("""
            { "location_decor_object_views": { "survey_safe": { "prefab": "fixture_wounded(avatar=mur_npc_odo)" } } }
            """).InTheOpen();
        var (player, start) = (play.Battle.PlayerCharacter, play.Character.Position);
        play.Spawn("mur_npc_odo", new Vector3(-8, 0, 0));
        var model = play.Place.DragboxObjects.CreateDragboxObject(play.References.DragboxObjects["survey_safe"], start + 2 * Vector3.UnitX, default);
        var person = play.Battle.Dragboxes[model];
        var body = person.Owner.Down<LowLevelAnimatorController>()[0];
        // The trigger that laid the body down is kept: it must change while the person is carried
        // and be the same again once they are dropped.
        var down = body.LastActionTrigger;

        play.Pass(1).Picture("person_down").StandAt(person).Press(Key.E).Until(() => player.HasDragbox).Pass(1.5).Picture("person_carried");
        Assert.NotEqual(down, body.LastActionTrigger);

        // The drop happens 25 units from the start, so the search below succeeds only if the
        // person is registered at the new place and not at the old one.
        play.PutAt(start + 25 * Vector3.UnitZ).Game.Scope.Enter();
        player.DropDragbox();
        Assert.Equal(down, body.LastActionTrigger);
        var near = new List<IUseTargetController>();
        play.Battle.LocationGrid.QueryUseTargets(play.Character.Position, 3, near);
        Assert.Contains(person, near);
        // Picking the person up again is the last check, and it rests on the wait itself.
        play.Pass(1).StandAt(person).Press(Key.E).Until(() => player.HasDragbox);
    }

    [Fact]
    public void AZoneOverTheWholeLocationHidesTheLivingAndMapsAreDrawnOver()
    {
        using var play = With("""
            { "locations": { "home__v4": { "zone_trigger_id": "zone_tall_grass" } } }
            """);
        // The zone is set for the whole home location, so the player is hidden without moving
        // anywhere.
        Assert.True(play.Battle.PlayerCharacter.Visibility.IsInHideZone);

        var terrain = (Terrain)play.Battle.LocationController.LocationTerrain;
        // A 2 by 2 map with the same value everywhere has no slope, so whatever is drawn from it
        // must read 0.75 at any point, here at the origin.
        var plateau = new TerrainMap(terrain.Grid.PlayableSize, 2, 2).Fill(_ => new Vector4(0.75f));
        var heights = new ProceduralTerrainTexture(terrain.Grid, 2, terrain.Description, terrain.Noise, []).DrawHeights(plateau);
        Assert.Equal(0.75f, heights.Sample(Vector3.Zero).X, 0.001f);
    }

    [Fact]
    public void HandMadeGroundIsWhatTheMapOfTheTerrainSays()
    {
        using var play = PlaySession.AtHome();
        var terrain = (Terrain)play.Battle.LocationController.LocationTerrain;
        var ground = new SceneObject(play.Stage, "Ground").Add<WalkableSurface>(static surface => surface.ByStepFxMap = true);

        // Only the red channel differs between the rows; the other three stay at 1. So the type
        // must follow from red alone: 0.45 still gives GrassPurple while 0.5 gives GrassDry.
        foreach (var (red, type) in (ReadOnlySpan<(float, WalkableSurfaceType)>)
            [
                (0, WalkableSurfaceType.GroundDry), (0.05f, WalkableSurfaceType.Snow), (0.125f, WalkableSurfaceType.Stone),
                (0.45f, WalkableSurfaceType.GrassPurple), (0.5f, WalkableSurfaceType.GrassDry),
            ])
        {
            terrain.SetTerrainMasks(null, new TerrainMap(terrain.Grid.PlayableSize, 2, 2).Fill(_ => new Vector4(red, 1, 1, 1)), null);
            Assert.Equal(type, ground.SampleLayer(terrain, Vector3.Zero));
        }

        // With no terrain there is no map to read, and the surface answers GrassDry.
        Assert.Equal(WalkableSurfaceType.GrassDry, ground.SampleLayer(null, Vector3.Zero));
    }

    /// <summary>
    /// Fixture templates are switched on here because designs in this class name prefabs such as
    /// fixture_pond.
    /// </summary>
    private static PlaySession With(string design) =>
        PlaySession.AtHome(options: new PlayOptions { Design = design, FixtureTemplates = true });
}
